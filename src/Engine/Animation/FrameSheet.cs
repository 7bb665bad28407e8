using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>
/// A figure as a row of finished frames, for those that come by the hundred. rigs/frames.csv tells which moments of which
/// animations they are; they are the same for all figures.
/// </summary>
public sealed class FrameSheet : IAsset<FrameSheet>, IDrawnFigure
{
    /// <param name="Alpha">Of the figure as a whole.</param>
    readonly record struct Moment(string Animation, float Time, float Alpha);

    const string Moments = "rigs/frames.csv";

    readonly Skeleton _figure;
    readonly Moment[] _moments;

    FrameSheet(Skeleton figure, Moment[] moments) => (_figure, _moments) = (figure, moments);

    public int Frames => _moments.Length;
    public Rect Box => _figure.Box;

    string IDrawnFigure.Path => _figure.Path;
    int IDrawnFigure.Pieces => Frames;
    Skeleton IDrawnFigure.Skeleton => _figure;

    /// <summary>Who falls lies far beside the place where he stood.</summary>
    Rect IDrawnFigure.AreaOf(int piece) => Box.Grow(Math.Max(Box.Width, Box.Height));

    string IDrawnFigure.ReadSource() => _figure.ReadPicture() + Assets.Files?.ReadText(_figure.Path + ".anim") + Assets.Files?.ReadText(Moments);

    void IDrawnFigure.Draw(FigureDrawing drawing, int piece, SKCanvas canvas)
    {
        var (animation, time, alpha) = _moments[piece];
        var pose = new Pose(_figure.Bones.Count);
        _figure.Clips.Find(animation)?.Apply(time, pose);
        using var paint = new SKPaint { ColorF = new(0, 0, 0, alpha) };
        canvas.SaveLayer(paint);
        drawing.Draw(canvas, pose);
        canvas.Restore();
    }

    static FrameSheet? IAsset<FrameSheet>.Read(string path) => Assets.Load<Skeleton>(path) is { } figure ? new(figure, ReadMoments()) : null;

    static Moment[] ReadMoments() =>
        [.. (Assets.Load<Csv>(Path.ChangeExtension(Moments, null))?.Rows ?? []).Select(row => new Moment(row["animation"], row.Number("time"), row.Number("alpha")))];
}
