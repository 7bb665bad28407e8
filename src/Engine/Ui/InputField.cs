namespace Brimwold.Engine;

public enum InputKind { Text, Digits, Password }

/// <summary>Text to type into: one line, or several if its <see cref="Text"/> wraps. What is too long for the box scrolls.</summary>
public class InputField : Control, IPointerPress, IPointerDrag
{
    const float DoubleTap = .4f;

    readonly TextEdit _edit = new();
    InputView? _view;
    double _lastTap = double.NegativeInfinity;

    /// <summary>The one into which the keyboard writes.</summary>
    public static InputField? Focused { get; private set; }

    public Text? Text { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public Text? Placeholder { get; set; }

    /// <summary>Most characters, as one sees them: each may take several bytes, or a dozen. 0 = any number.</summary>
    public int Limit { get; set; }

    /// <summary>Gives back as much of the text as may stay, for limits of another kind.</summary>
    public Func<string, string>? Cut { get; set; }
    public InputKind Kind { get; set; }

    [NotKept]
    public string Value
    {
        get => _edit.Text;
        set => Edit(() => _edit.Set(value));
    }

    /// <summary>Only when the text really changes, also by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Enter was pressed in a field of one line.</summary>
    public event Action<string>? Submitted;

    float IPointerDrag.DragDistance => 10;

    /// <summary>Lets the player type at once.</summary>
    public void Focus()
    {
        if (!Reacts || Focused == this) return;
        Focused?.Leave();
        Focused = this;
        _edit.MoveTo(Value.Length, false);
        _view?.Awaken();
    }

    public void Leave()
    {
        if (Focused == this) Focused = null;
    }

    public virtual void OnPointerDown(Pointer pointer)
    {
        Focus();
        if (Focused != this || _view == null) return;
        int place = _view.PlaceAt(pointer.Position);
        if (Time.UnscaledNowExact - _lastTap < DoubleTap) _edit.SelectWord(place);
        else _edit.MoveTo(place, Input.IsHeld(Key.Shift));
        _lastTap = Time.UnscaledNowExact;
        _view.Awaken();
    }

    public virtual void OnPointerUp(Pointer pointer) { }

    public virtual void OnBeginDrag(Pointer pointer) { }

    public virtual void OnDrag(Pointer pointer)
    {
        if (Focused == this && _view != null) _edit.MoveTo(_view.PlaceAt(pointer.Position), true);
    }

    public virtual void OnEndDrag(Pointer pointer) { }

    /// <summary>Where the next letter will stand, on the screen.</summary>
    internal Rect? CaretArea => _view?.CaretArea;

    internal static void TouchedElsewhere(Node? touched)
    {
        if (Focused is { } field && touched?.IsWithin(field.Node) != true) field.Leave();
    }

    internal void Type(string text) => Edit(() => _edit.Insert(text));

    internal void Press(Key key)
    {
        bool select = Input.IsHeld(Key.Shift), alt = Input.IsHeld(Key.Alt), control = Input.IsHeld(Key.Control), word = control || alt;
        // Control and Alt together write further characters on many keyboards.
        bool command = control && !alt || Input.IsHeld(Key.Command);
        switch (key)
        {
            case Key.Escape: Leave(); break;
            case Key.Enter when Text?.Wrap == true: Type("\n"); break;
            case Key.Enter:
                Leave();
                Submitted?.Invoke(Value);
                break;
            case Key.Backspace or Key.Delete: Edit(() => _edit.Erase(key == Key.Delete, word)); break;
            case Key.Left or Key.Right: _edit.Step(key == (_view?.FromRight == true ? Key.Left : Key.Right), word, select); break;
            case Key.Up or Key.Down when _view != null: _edit.MoveTo(_view.PlaceAcross(key == Key.Up ? -1 : 1), select); break;
            case Key.Home: _edit.MoveTo(0, select); break;
            case Key.End: _edit.MoveTo(Value.Length, select); break;
            case Key.A when command: _edit.Select(0, Value.Length); break;
            case Key.C or Key.X when command && Kind != InputKind.Password && _edit.Selected != "":
                Device.Clipboard.Text = _edit.Selected;
                if (key == Key.X) Type("");
                break;
            case Key.V when command: Type(Device.Clipboard.Text); break;
        }
        _view?.Awaken();
    }

    protected override void OnDisable() => Leave();

    protected override void Show()
    {
        if (Placeholder.Alive()) Placeholder.Node.Active = Value == "";
        if (!Text.Alive()) return;
        _view ??= InputView.Over(Text, Node, _edit);
        // What is too long scrolls instead of shrinking.
        (Text.Plain, Text.MinPx) = (true, Text.Px);
        Text.Value = Kind == InputKind.Password ? new string('•', Value.Length) : Value;
    }

    void Edit(Action change)
    {
        _edit.Limit = Limit;
        _edit.Multiline = Text?.Wrap == true;
        _edit.Accepts = Kind == InputKind.Digits ? static rune => rune.Value is >= '0' and <= '9' : null;
        string before = Value;
        change();
        if (Cut?.Invoke(Value) is { } cut && cut != Value)
        {
            int caret = _edit.Caret;
            _edit.Set(cut);
            _edit.MoveTo(caret, false);
        }
        if (Value == before) return;
        Show();
        Changed?.Invoke(Value);
    }
}
