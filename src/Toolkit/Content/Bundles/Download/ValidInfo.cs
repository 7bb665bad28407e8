namespace Brimwold;

public enum ValidState { eNone, eValid, eInValid, eNotExist, eNeedless }

public readonly record struct ValidData(bool IfExist, int Length, int HashCode);

/// <summary>A pack as the catalogue wants it, and as the device has it.</summary>
public sealed class ValidInfo(string bundleName)
{
    public string BundleName { get; } = bundleName;
    public ValidData RemoteInfo, LocalInfo;

    public ValidState BundleState =>
        !RemoteInfo.IfExist ? ValidState.eNeedless : !LocalInfo.IfExist ? ValidState.eNotExist : LocalInfo == RemoteInfo ? ValidState.eValid : ValidState.eInValid;
}
