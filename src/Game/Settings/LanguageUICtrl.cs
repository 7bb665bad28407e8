using Brimwold.UI;

namespace Brimwold;

/// <summary>All languages; a tap changes to one of them at once.</summary>
public sealed class LanguageUICtrl : UIBase
{
    public ButtonCtrl CloseButton = null!, ShadowButton = null!;

    /// <summary>The pattern of all entries.</summary>
    public LanguageOneCtrl LanguageOne = null!;

    /// <summary>Where they stand.</summary>
    public Node languageLayoutGroup = null!;

    readonly List<LanguageOneCtrl> _entries = [];

    public override void OnInit()
    {
        CloseButton.onClick = ShadowButton.onClick = CloseSelf;
        foreach (var language in LanguageManager.LanguageInfos.Keys)
        {
            var entry = LanguageOne.Node.Copy(languageLayoutGroup).Get<LanguageOneCtrl>()!;
            entry.Init(language);
            _entries.Add(entry);
        }
    }

    public override void OnLanguageChange()
    {
        foreach (var entry in _entries) entry.Refresh();
    }
}
