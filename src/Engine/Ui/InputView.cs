using System.Globalization;
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// The window through which the text of an input field is seen. It keeps the caret in view, and draws it and the selection
/// behind the letters.
/// </summary>
sealed class InputView : Drawable
{
    const float CaretWidth = 4;

    // Letters and the caret may stand out by so much.
    const float Margin = 6;
    static readonly Color SelectionColor = Color.Parse("#5A8CFF90");

    TextEdit _edit = null!;
    Text _text = null!;
    double _awake;

    /// <summary>Puts a window between the field and its text.</summary>
    public static InputView Over(Text text, Node field, TextEdit edit)
    {
        var view = text.Node.Parent!.Get<InputView>();
        if (view == null)
        {
            var node = new Node("View", field);
            var box = node.Add<Box>().Fill(new(-Margin, -Margin, -Margin, -Margin));
            box.Pad = new(Margin, Margin, Margin, Margin);
            box.Clips = true;
            text.Node.SetParent(node);
            view = node.Add<InputView>();
        }
        (view._edit, view._text) = (edit, text);
        return view;
    }

    /// <summary>The caret was moved: it shows at once, and blinks from now on.</summary>
    public void Awaken() => _awake = Time.UnscaledNowExact;

    /// <summary>The place in the text that is nearest to a point of the screen.</summary>
    public int PlaceAt(Vector2 point)
    {
        var local = _text.Node.ToLocal(new(point, 0));
        return PlaceIn(new Vector2(local.X, local.Y) - _text.Node.Box!.Area.Min);
    }

    /// <summary>The caret stands in a line that is read from the right.</summary>
    public bool FromRight => _text.Layout.Lines[_text.Layout.LineOf(_edit.Caret)].FromRight;

    /// <summary>The place so many lines above or below the caret.</summary>
    public int PlaceAcross(int lines)
    {
        var layout = _text.Layout;
        int line = layout.LineOf(_edit.Caret) + lines;
        if (line < 0) return 0;
        if (line >= layout.Lines.Count) return _edit.Text.Length;
        return PlaceIn(layout.CaretOf(_edit.Caret) with { Y = layout.Lines[line].Place.Y });
    }

    public Rect CaretArea
    {
        get
        {
            var layout = _text.Layout;
            var caret = Mark(_text.Node.Box!.Area.Min, layout.CaretOf(_edit.Caret), CaretWidth, layout.Px);
            return Rect.Between(Vector2.Transform(caret.Min, _text.Node.FlatWorld), Vector2.Transform(caret.Max, _text.Node.FlatWorld));
        }
    }

    protected override void LateUpdate()
    {
        if (_text.Node.Box is not { } box) return;
        bool writes = InputField.Focused?.Node == Node.Parent;
        // At rest one sees how the text begins.
        var caret = _text.Layout.CaretOf(writes ? _edit.Caret : 0);
        float foot = caret.Y - _text.Layout.Px * (1 - TextLayout.Ascent);
        var shift = box.Shift;
        shift.X = Follow(writes ? shift.X : 0, caret.X, caret.X + CaretWidth, box.Width);
        shift.Y = Follow(writes ? shift.Y : 0, foot, foot + _text.Layout.Px, box.Height);
        box.Shift = shift;
    }

    protected internal override void Draw(Painter painter, in Place place)
    {
        if (InputField.Focused?.Node != Node.Parent || _text.Node.Box is not { } box) return;
        var layout = _text.Layout;
        var origin = box.Point + box.Area.Min;
        for (int i = layout.LineOf(_edit.Start); i <= layout.LineOf(_edit.End) && _edit.Start < _edit.End; i++)
        {
            var line = layout.Lines[i];
            var letters = layout.LettersOf(line);
            // What belongs together may stand apart in Arabic.
            for (int from = 0, to; from < letters.Length; from = to + 1)
            {
                for (to = from; to < letters.Length && letters[to].Index >= _edit.Start && letters[to].Index < _edit.End;) to++;
                var start = line.Place with { X = line.Place.X + layout.WidthOf(letters[..from]) };
                if (to > from) painter.Fill(Mark(origin, start, layout.WidthOf(letters[from..to]), layout.Px), place, new Paint(SelectionColor));
            }
        }
        if ((Time.UnscaledNowExact - _awake) % 1 < .5)
            painter.Fill(Mark(origin, layout.CaretOf(_edit.Caret) - new Vector2(CaretWidth * .75f, 0), CaretWidth, layout.Px), place, new Paint(_text.Color));
    }

    /// <summary>As high as the way from one line to the next.</summary>
    static Rect Mark(Vector2 origin, Vector2 baseline, float width, float px) =>
        new(origin.X + baseline.X, origin.Y + baseline.Y - px * .23f, width, px * TextLayout.LineStep);

    /// <summary>Moves the text no further than it must to show the caret, and not away from where it fits.</summary>
    static float Follow(float shift, float from, float to, float room)
    {
        if (from + shift < 0) return -from;
        if (to + shift > room) return room - to;
        return shift;
    }

    int PlaceIn(Vector2 point)
    {
        var layout = _text.Layout;
        int line = 0;
        for (int i = 1; i < layout.Lines.Count; i++)
            if (MathF.Abs(Middle(i) - point.Y) < MathF.Abs(Middle(line) - point.Y)) line = i;
        var row = layout.Lines[line];
        int best = row.Start, last = best, end = EndOf(line);
        for (int at = best; at <= end; at += at < end ? StringInfo.GetNextTextElementLength(_edit.Text, at) : 1)
        {
            last = at;
            if (MathF.Abs(layout.CaretOf(at).X - point.X) <= MathF.Abs(layout.CaretOf(best).X - point.X)) best = at;
        }
        // Beside an Arabic line is its start or its end, even if a number stands there.
        if (row.FromRight && point.X <= row.Place.X) return last;
        if (row.FromRight && point.X >= row.Place.X + row.Width) return row.Start;
        return best;

        float Middle(int i) => layout.Lines[i].Place.Y + layout.Px * .35f;
    }

    /// <summary>The last place on a line: before the sign or blank that ends it.</summary>
    int EndOf(int line) => line + 1 < _text.Layout.Lines.Count ? _text.Layout.Lines[line + 1].Start - 1 : _edit.Text.Length;
}
