namespace Brimwold;

/// <summary>
/// A button of the game: templates get it wherever they ask for a button. Whoever shows it says what it does. One that is switched
/// off is grey; it can also be grey and work.
/// </summary>
public class ButtonCtrl : Button
{
    /// <summary>Frames from the tap to what it does, so that the button is seen to move first.</summary>
    public const int ClickDelay = 2;

    /// <summary>As <see cref="ButtonClickInterval"/> of a switch: off and on again are two taps, a double click is one.</summary>
    public const float SwitchInterval = .25f;

    readonly List<Image> _images = [];
    internal readonly List<TextLook> _texts = [];
    float _clickTime = float.NegativeInfinity;
    bool _woken;

    /// <summary>Seconds within which a second tap does nothing.</summary>
    public float ButtonClickInterval = .5f;

    /// <summary>Every tap counts, however fast they come.</summary>
    public bool IfSkipClickValid;

    /// <summary>Off, a button that is switched off does not answer to touches at all.</summary>
    public bool animEnable = true;

    /// <summary>Key of the text that says why it is switched off.</summary>
    public string disable_tips = "";

    public Action? onClick, onDown;

    /// <summary>It was pressed while it is switched off.</summary>
    public Action? onDisable;

    /// <summary>The finger that pressed it was lifted or left it.</summary>
    public Action? onExit;

    /// <summary>Behind <see cref="onClick"/>, also when that has closed the window or destroyed the button: for others than its owner.</summary>
    public event Action? Acted;

    public bool bEnable => Interactable;

    public virtual void SetEnable(bool value)
    {
        if (value == Interactable) return;
        Interactable = value;
        SetGray(!value);
    }

    /// <summary>Greys all that was on the button when it woke, or gives it back its colours.</summary>
    public void SetGray(bool gray)
    {
        if (!_woken) return;
        foreach (var image in _images) image.Grey = gray ? 1 : 0;
        foreach (var look in _texts) (gray ? look.Greyed : look).Show();
    }

    public override void OnPointerDown(Pointer pointer)
    {
        // First, since the press may hide the button.
        base.OnPointerDown(pointer);
        onDown?.Invoke();
    }

    /// <summary>Before its colours are first shown.</summary>
    protected virtual void OnAwake() { }

    protected override void Wake()
    {
        _woken = true;
        Node.AllBelow(_images, inactive: true);
        foreach (var text in Node.AllBelow<Text>(inactive: true)) _texts.Add(new(text));
        OnAwake();
        if (!Interactable) SetGray(true);
    }

    protected override void OnPressed(bool inside)
    {
        // It was hidden under the finger.
        if (!IsOn) return;
        if (!inside) onExit?.Invoke();
        else if (!Interactable && animEnable && !Still) onDisable?.Invoke();
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (onClick == null || !IsOn || !IfSkipClickValid && Time.UnscaledNow - _clickTime < ButtonClickInterval) return;
        _clickTime = Time.UnscaledNow;
        StartRoutine(ClickLater(onClick));
    }

    /// <summary>Runs on the button: one that is hidden meanwhile does nothing any more.</summary>
    IEnumerator<Wait> ClickLater(Action click)
    {
        for (int i = 0; i < ClickDelay; i++) yield return Wait.Frame;
        click();
        Acted?.Invoke();
    }
}
