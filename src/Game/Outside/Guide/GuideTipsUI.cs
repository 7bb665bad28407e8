namespace Brimwold;

/// <summary>The bubble of the guide: as large as what it says.</summary>
public sealed class GuideTipsUI : Component
{
    const float Rim = 42, Sides = 92;

    /// <summary>Room for the pigeon.</summary>
    const float MinWidth = 320;

    public Box RTFSize = null!;
    public Text TextTips = null!;

    public void SetTips(int id)
    {
        TextTips.Value = MultiLanguageAssistant.GetLanguage(id);
        float width = TextTips.PreferredWidth + Sides;
        TextTips.Align = width < MinWidth ? Align.Center : LanguageManager.Instance.LineStart;
        RTFSize.Width = Math.Clamp(width, MinWidth, Node.Box!.Width);
        RTFSize.RebuildNow();
        RTFSize.Height = TextTips.PreferredHeight + Rim;
    }
}
