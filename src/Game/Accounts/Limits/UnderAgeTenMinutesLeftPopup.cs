using Quarn.CNUser;

namespace Brimwold;

/// <summary>The evening of somebody young ends soon; he plays on.</summary>
public sealed class UnderAgeTenMinutesLeftPopup : QuarnAntiAddictionPopupObject
{
    public UserAccount.AgeLevel Level { get; private set; }

    public void SetAge(UserAccount.AgeLevel level) => Level = level;

    public override void ForceClose()
    {
        base.ForceClose();
        Accounts.FireCloseTenMinutesLeftAndContinueGame();
    }
}
