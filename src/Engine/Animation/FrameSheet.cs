using System.Globalization;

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
    internal float Reach => _figure.Reach;

    string IDrawnFigure.Path => _figure.Path;
    int IDrawnFigure.Pieces => Frames;

    Func<int, FigurePiece?> IDrawnFigure.Open(string? skin)
    {
        var cutter = new FigureCutter(_figure.ReadPicture(), skin);
        // Who falls lies far beside the place where he stood.
        var area = Box.Grow(Math.Max(Box.Width, Box.Height));
        return i =>
        {
            var moment = _moments[i];
            var pose = new Pose(_figure.Bones.Count);
            _figure.Clips.Find(moment.Animation)?.Apply(moment.Time, pose);
            return cutter.Whole(_figure, pose, moment.Alpha, area) is { } svg ? new(svg, area) : null;
        };
    }

    static FrameSheet? IAsset<FrameSheet>.Read(string path) => Assets.Load<Skeleton>(path) is { } figure ? new(figure, ReadMoments()) : null;

    static Moment[] ReadMoments() =>
        [.. Csv.Parse(Assets.Files?.ReadText(Moments) ?? "").Rows.Select(row => new Moment(row["animation"], Number(row, "time"), Number(row, "alpha")))];

    static float Number(Csv.Row row, string column) =>
        float.TryParse(row[column], CultureInfo.InvariantCulture, out float value) ? value : throw new ContentException(new(Moments, row.Line, 0, $"{column} takes a number"));
}
