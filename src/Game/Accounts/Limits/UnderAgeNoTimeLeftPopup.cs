using Quarn.CNUser;

namespace Brimwold;

/// <summary>The evening of somebody young is over; the game ends with it.</summary>
public sealed class UnderAgeNoTimeLeftPopup : QuarnAntiAddictionPopupObject
{
    public UserAccount.AgeLevel Level { get; private set; }

    public void SetAge(UserAccount.AgeLevel level) => Level = level;

    public override void ForceClose() => ExitGame();
}
