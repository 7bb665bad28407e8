using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A figure that is drawn in pieces: the parts that its bones move, or the frames of a sheet.</summary>
interface IDrawnFigure
{
    /// <summary>Below content/, without extension.</summary>
    string Path { get; }

    /// <summary>What it takes up at rest, in figure units, y up; 0, 0 is the ground between its feet.</summary>
    Rect Box { get; }

    int Pieces { get; }

    /// <summary>A wide area in which the piece lies somewhere, y up.</summary>
    Rect AreaOf(int piece);

    /// <summary>All text from which it is drawn: pictures of older text are void.</summary>
    string ReadSource();

    /// <summary>Draws a piece in figure units, y down. May be called from several threads.</summary>
    void Draw(FigureDrawing drawing, int piece, SKCanvas canvas);

    Skeleton Skeleton { get; }
}
