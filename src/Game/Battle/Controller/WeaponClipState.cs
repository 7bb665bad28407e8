namespace Brimwold;

/// <summary>How the clip of a weapon is doing, for those who show it.</summary>
public sealed class WeaponClipState
{
    public int ShotsLeft, ClipSize;

    /// <summary>Seconds of the reload that are still <b>left</b>, whatever the name says.</summary>
    public float ReloadElapsed;
    public float ReloadTime;
    public bool Reloading;
    public int WeaponId, WeaponSkillId;

    /// <summary>How often it has fired. Whoever shows it compares: an event for each shot would cost more than it tells.</summary>
    public int Volleys;

    public void SetClipState(int clipSize, int shotsLeft, float reloadTime, float reloadElapsed, bool reloading) =>
        (ClipSize, ShotsLeft, ReloadTime, ReloadElapsed, Reloading) = (clipSize, shotsLeft, reloadTime, reloadElapsed, reloading);
}
