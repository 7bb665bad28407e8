namespace Brimwold;

/// <summary>The title of the game, in the writing of the player's language.</summary>
public sealed class StartLogoCtrl : Component
{
    public Node Logo = null!, Logo_CN = null!;

    protected override void OnEnable()
    {
        bool chinese = LanguageManager.Instance.CurrentLanguage is LanguageType.ChineseSimplified or LanguageType.ChineseTraditional;
        Logo.Active = !chinese;
        Logo_CN.Active = chinese;
    }
}
