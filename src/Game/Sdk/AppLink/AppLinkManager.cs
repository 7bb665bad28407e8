namespace Brimwold;

/// <summary>Follows links that lead into the game.</summary>
public sealed partial class AppLinkManager : CInstance<AppLinkManager>
{
    public void Init() { }
}
