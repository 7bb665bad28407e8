namespace Brimwold.Engine;

/// <summary>Something to tap. Its picture changes to the one with "_Pressed" or "_Disabled" behind the name, if there is one.</summary>
public class Button : Control, IPointerPress, IPointerHover, IPointerClick
{
    readonly PressFeel _feel = new();
    Pointer? _pointer;
    bool _inside;
    float _sunk;

    /// <summary>"small", "big" or "none"; the game plays it.</summary>
    public string Sound { get; set; } = "small";

    /// <summary>Does not move when pressed.</summary>
    public bool Still { get; set; }

    /// <summary>How far the children sink when pressed.</summary>
    public float Sink { get; set; }

    /// <summary>It takes something of what the player has: a hand that taps on where it has just come into sight does not mean it.</summary>
    public bool Pays { get; set; }

    public event Action? Clicked;

    /// <summary>A button was clicked: the moment for its <see cref="Sound"/>.</summary>
    public static event Action<Button>? Sounded;

    /// <summary>A finger is on it.</summary>
    public bool IsPressed => _inside && Reacts;

    /// <summary>As if it were tapped.</summary>
    public void Click()
    {
        if (!Reacts) return;
        Sounded?.Invoke(this);
        OnClick();
    }

    protected virtual void OnClick() => Clicked?.Invoke();

    public virtual void OnPointerDown(Pointer pointer)
    {
        _pointer = pointer;
        Press(true);
    }

    public virtual void OnPointerUp(Pointer pointer)
    {
        if (_pointer != pointer) return;
        _pointer = null;
        Press(false);
    }

    public virtual void OnPointerEnter(Pointer pointer)
    {
        if (_pointer == pointer) Press(true);
    }

    public virtual void OnPointerExit(Pointer pointer)
    {
        if (_pointer == pointer) Press(false);
    }

    public virtual void OnPointerClick(Pointer pointer) => Click();

    protected override void Update()
    {
        if (!Still) _feel.Step(Node, IsPressed);
    }

    protected override void OnDisable()
    {
        _pointer = null;
        Press(false);
        _feel.Rest(Node);
    }

    protected override void Show()
    {
        bool pressed = IsPressed;
        if (Node.Get<Image>() is { } image) image.Version = !Interactable ? "_Disabled" : pressed ? "_Pressed" : null;
        float sunk = pressed && !Still ? Sink : 0, by = sunk - _sunk;
        if (by == 0 || Node.Box is not { } box) return;
        _sunk = sunk;
        box.Pad = box.Pad with { Top = box.Pad.Top + by, Bottom = box.Pad.Bottom - by };
    }

    /// <summary>The finger that pressed it came or went.</summary>
    protected virtual void OnPressed(bool inside) { }

    void Press(bool inside)
    {
        bool changed = _inside != inside;
        _inside = inside;
        Show();
        if (changed) OnPressed(inside);
    }

    internal static void Clear() => Sounded = null;
}
