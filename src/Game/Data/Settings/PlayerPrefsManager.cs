namespace Brimwold;

/// <summary>Stored settings.</summary>
public sealed partial class PlayerPrefsManager : SingleClass<PlayerPrefsManager>;
