using System.Numerics;
using SkiaSharp;

namespace Brimwold.Engine;

/// <summary>A figure as its files tell it: the bones of rigs/Name.svg and the movements of rigs/Name.anim.</summary>
public sealed class Skeleton : IAsset<Skeleton>, IDrawnFigure
{
    readonly Bone[] _bones;

    /// <summary>Stands where a figure is missing or damaged.</summary>
    internal static readonly Skeleton Placeholder = new("rigs/placeholder", SkeletonFile.Read(Cross, ""), Clips.Read("", ""));

    const string Cross = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="-40 -120 80 120">
          <g id="cross"><path d="M-36-116H36V-4H-36ZM-36-116L36-4M36-116L-36-4" fill="none" stroke="#FF00FF" stroke-width="6"/></g>
        </svg>
        """;

    Skeleton(string path, SkeletonFile file, Clips clips)
    {
        Path = path;
        Box = file.Box;
        _bones = file.Bones;
        ParentsFirst = file.ParentsFirst;
        Skins = file.Skins;
        Clips = clips;
    }

    /// <summary>Below content/, without extension.</summary>
    public string Path { get; }

    /// <summary>Below rigs/, as a <see cref="Rig"/> calls it.</summary>
    public string Name => Path["rigs/".Length..];

    /// <summary>What the figure takes up at rest, in figure units, y up; 0, 0 is the ground between its feet.</summary>
    public Rect Box { get; }

    /// <summary>How far from the ground between the feet a movement may lead a part before it is missed at the edge of the battle.</summary>
    internal float Reach => 2 * Math.Max(Box.Width, Box.Height);

    /// <summary>In the order in which they are drawn.</summary>
    public IReadOnlyList<Bone> Bones => _bones;

    /// <summary>Indices of the bones, each behind its parent.</summary>
    internal int[] ParentsFirst { get; }

    public IReadOnlySet<string> Skins { get; }
    public Clips Clips { get; }

    /// <summary>-1 when there is none.</summary>
    public int IndexOf(string bone)
    {
        for (int i = 0; i < _bones.Length; i++)
            if (_bones[i].Name == bone) return i;
        return -1;
    }

    /// <summary>By its name below rigs/.</summary>
    public static Skeleton? Get(string? name) => string.IsNullOrEmpty(name) ? null : Assets.Load<Skeleton>("Game/Rig/" + name);

    /// <summary>Puts the bones to their places: from each to the figure, y up.</summary>
    internal void Stand(Pose pose, Span<Matrix3x2> places)
    {
        foreach (int i in ParentsFirst)
        {
            var (_, parent, joint) = _bones[i];
            if (parent >= 0) joint -= _bones[parent].Joint;
            joint += new Vector2(pose[i, Channel.X], pose[i, Channel.Y]);
            // The file counts y down and turns to the right.
            var (sin, cos) = MathF.SinCos(pose[i, Channel.R] * (-MathF.PI / 180));
            float sx = pose[i, Channel.Sx], sy = pose[i, Channel.Sy];
            var place = new Matrix3x2(cos * sx, sin * sx, -sin * sy, cos * sy, joint.X, -joint.Y);
            places[i] = parent < 0 ? place : place * places[parent];
        }
    }

    int IDrawnFigure.Pieces => _bones.Length;
    Skeleton IDrawnFigure.Skeleton => this;

    string IDrawnFigure.ReadSource() => ReadPicture();

    void IDrawnFigure.Draw(FigureDrawing drawing, int piece, SKCanvas canvas) => drawing.Draw(canvas, piece);

    /// <summary>What a bone carries lies somewhere in there, seen from its joint; parts that come out only later may lie outside of the box.</summary>
    public Rect AreaOf(int piece)
    {
        float more = MathF.Ceiling(Math.Max(Box.Width, Box.Height) / 2);
        var joint = _bones[piece].Joint;
        return new(Box.X - more - joint.X, Box.Y - more + joint.Y, MathF.Ceiling(Box.Width) + 2 * more, MathF.Ceiling(Box.Height) + 2 * more);
    }

    /// <summary>May be called from any thread.</summary>
    internal string ReadPicture() => this == Placeholder ? Cross : Assets.Files?.ReadText(Path + ".svg") ?? Cross;

    /// <summary>Null when there is no such file. Throws a <see cref="ContentException"/> when its picture makes no sense.</summary>
    /// <param name="path">Below content/, without extension.</param>
    /// <param name="tell">Gets what is wrong with its movements; the log unless given.</param>
    public static Skeleton? Read(string path, Action<Problem>? tell = null)
    {
        if (Assets.Files?.ReadText(path + ".svg") is not { } picture) return null;
        var file = SkeletonFile.Read(picture, path + ".svg");
        string[] bones = [.. file.Bones.Select(bone => bone.Name)];
        return new Skeleton(path, file, Clips.Read(Assets.Files.ReadText(path + ".anim") ?? "", path + ".anim", targets: bones, tell: tell));
    }

    static Skeleton? IAsset<Skeleton>.Read(string path) => Read(path);
}

/// <summary>A group of a figure's picture that moves as one. Its joint is in figure units, y down as in the file; no parent is -1.</summary>
public readonly record struct Bone(string Name, int Parent, Vector2 Joint);
