namespace Brimwold;

/// <summary>How often adverts may be asked for.</summary>
public sealed partial class AdsLimitManager_CN : SingleClass<AdsLimitManager_CN>;
