namespace Brimwold;

/// <summary>The sign of a rule of the day. There is nothing to tell about it yet.</summary>
public sealed class DailyModifierCtrl : Component
{
    public ButtonCtrl ModifierBtn = null!;
    public Image ModifierIcon = null!;

    public bool TryGetTipString(out string title, out string text)
    {
        title = text = "";
        return false;
    }

    protected override void Wake() => ModifierBtn.onClick = OnShowTipsClick;

    void OnShowTipsClick()
    {
        if (!TryGetTipString(out _, out _)) GLog.LogError("No tips!");
    }
}
