namespace Brimwold.Engine;

/// <summary>A figure that is drawn in pieces: the parts that its bones move, or the frames of a sheet.</summary>
interface IDrawnFigure
{
    /// <summary>Below content/, without extension.</summary>
    string Path { get; }

    /// <summary>What it takes up at rest, in figure units, y up; 0, 0 is the ground between its feet.</summary>
    Rect Box { get; }

    int Pieces { get; }

    /// <summary>Reads the picture and gives the pieces in one skin. They may be asked for from several threads.</summary>
    Func<int, FigurePiece?> Open(string? skin);
}

/// <summary>A piece as SVG text, and the wide area in which it lies somewhere.</summary>
readonly record struct FigurePiece(string Svg, Rect Area);
