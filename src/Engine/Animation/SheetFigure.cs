namespace Brimwold.Engine;

/// <summary>One of a crowd: shows a frame of a <see cref="FrameSheet"/>, as large as a <see cref="Rig"/> of the same figure.</summary>
public sealed class SheetFigure : FigureView
{
    public FrameSheet? Sheet { get; set; }

    /// <summary>From 0; outside of the sheet nothing is shown.</summary>
    public int Frame { get; set; }

    private protected override (IDrawnFigure?, string?) Subject => (Sheet, null);

    protected internal override void Draw(Painter painter, in Place place)
    {
        var frames = Pieces(painter, place, out var whole);
        if ((uint)Frame < (uint)frames.Length && frames[Frame] is { } frame)
            painter.Quad(frame.Region, frame.Area, new Place(whole, place.Alpha), Paint);
    }
}
