namespace Brimwold;

/// <summary>The services of the platform.</summary>
public sealed partial class SdkManager : CInstance<SdkManager>
{
    public SdkAnalytics? Analytics { get; private set; }

    public void Init() => Analytics = new();
}
