namespace Brimwold;

/// <summary>The hint that a tap closes what is shown, which comes and goes, and the area that takes the tap.</summary>
public sealed class TapToCloseCtrl : Component
{
    const float FadeTime = 1;

    /// <summary>Holds all of it.</summary>
    public Node child = null!;
    public ButtonCtrl? Button_Close;
    public Text Text_Content = null!;

    /// <summary>Key of the hint.</summary>
    public string mLanguageID = "TapToClose";

    public Action? OnClose;

    public void Show(bool show)
    {
        child.Active = show;
        if (show) Pulse();
    }

    protected override void Wake()
    {
        if (Button_Close != null) Button_Close.onClick = () => OnClose?.Invoke();
        Pulse();
    }

    void Pulse()
    {
        Tweens.Kill(Text_Content);
        Text_Content.Key = mLanguageID;
        UIAssistant.SetAlpha(Text_Content, 0);
        Text_Content.FadeTo(1, FadeTime).Ease(Ease.QuadInOut).Loop(swing: true).Unscaled();
    }
}
