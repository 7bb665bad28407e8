namespace Brimwold;

/// <summary>A caption between two lines, which take the room that it leaves. They stand in a row.</summary>
public sealed class UILineCtrlOne : Component
{
    public Text text = null!;

    public void SetText(string s) => text.Value = s;
    public void SetFontSize(int size) => text.Px = size;
    public void SetColor(Color color) => text.Color = color;
    public void SetY(float y) => Node.Box!.AnchoredPosition = new(0, y);

    /// <summary>Between the caption and each line.</summary>
    public void SetInterval(float interval) => Node.GetOrAdd<Row>().Gap = new(interval);

    /// <summary>Between each line and the edge.</summary>
    public void SetOutInterval(float interval) => Node.Box!.Pad = new(interval, 0, interval, 0);
}
