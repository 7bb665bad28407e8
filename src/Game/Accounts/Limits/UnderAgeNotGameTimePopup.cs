namespace Brimwold;

/// <summary>The young come too early or too late. Whoever is signed in goes home.</summary>
public sealed class UnderAgeNotGameTimePopup : QuarnAntiAddictionPopupObject
{
    public override void ForceClose() => ExitGame();
}
