namespace Brimwold;

/// <summary>Carries requests to the game server.</summary>
public sealed partial class HttpNetManager : SingleClass<HttpNetManager>;
