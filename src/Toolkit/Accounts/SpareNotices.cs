namespace Brimwold;

// Notices that no template shows: whoever needs one gives it a node in Start/Limits.

public class TeenagerNoticePopup : QuarnAntiAddictionPopupObject;

public sealed class TeenagerPurchaseNoicePopup : QuarnAntiAddictionPopupObject;

public sealed class CustomMinorNoticePopup : TeenagerNoticePopup
{
    [NotKept] public Action? Notify { get; set; }

    public override void ForceClose()
    {
        base.ForceClose();
        Notify?.Invoke();
    }
}

/// <summary>Takes the place of the rules.</summary>
public sealed class CustomMinorEngerGameNoticePopup : AntiAddictionRulesPopup
{
    [NotKept] public Action? Notify { get; set; }

    public override void ForceClose()
    {
        base.ForceClose();
        Notify?.Invoke();
    }
}
