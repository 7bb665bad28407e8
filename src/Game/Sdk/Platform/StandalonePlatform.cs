namespace Brimwold;

/// <summary>The platform on which the game runs.</summary>
public partial class StandalonePlatform
{
    public virtual void OnExitGame() => App.Quit();
}
