namespace Brimwold;

/// <summary>A bubble that explains something until the next tap, wherever that is.</summary>
public sealed class AttributesInfoCtrl : Component
{
    const float Small = .5f, Large = 1.2f;

    public Node Attributes = null!;
    public Text TextTitle = null!, TextContent = null!;
    public Image AttributesInfoBg = null!;

    int _shownAt;
    bool _wasHeld;

    public void SetText(string title, string content) => (TextTitle.Value, TextContent.Value) = (title, content);

    /// <summary>When it is there already, it goes.</summary>
    public void Show(bool show)
    {
        Attributes.Active = show && !Attributes.Active;
        if (!Attributes.Active) return;
        _shownAt = Time.Frame;
        // What was put beside it since would hide it.
        Node.MoveLast();
        UIAssistant.DoSequencePopupScale(Sequence.Of(this).Unscaled(), AttributesInfoBg.Node, Small, Large);
    }

    protected override void LateUpdate()
    {
        bool tapped = _wasHeld && !Input.AnyHeld;
        _wasHeld = Input.AnyHeld;
        // Not by the tap that has opened it.
        if (tapped && _shownAt != Time.Frame) Show(false);
    }
}
