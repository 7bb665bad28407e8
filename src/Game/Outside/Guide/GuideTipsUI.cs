namespace Brimwold;

/// <summary>The bubble of the guide: as high as what it says.</summary>
public sealed class GuideTipsUI : Component
{
    const float Rim = 42;

    public Box RTFSize = null!;
    public Text TextTips = null!;

    public void SetTips(int id)
    {
        TextTips.Align = LanguageManager.Instance.LineStart;
        TextTips.Value = LanguageManager.Instance.GetLanguageByID(id);
        RTFSize.RebuildNow();
        RTFSize.Height = TextTips.PreferredHeight + Rim;
    }
}
