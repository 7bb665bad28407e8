namespace Brimwold;

/// <summary>By which rules the young play. Everyone of them reads it when he signs in, and the sign-in waits for him.</summary>
public class AntiAddictionRulesPopup : QuarnAntiAddictionPopupObject
{
    public override void ForceClose()
    {
        base.ForceClose();
        Accounts.FireCloseUnderAgePipPop();
    }
}
