using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A figure as its files tell it: the bones of rigs/Name.svg and the movements of rigs/Name.anim.</summary>
public sealed class Skeleton : IAsset<Skeleton>
{
    internal Skeleton(string path, SkeletonFile file, Clips clips)
    {
        Path = path;
        Bones = file.Bones;
        ParentsFirst = file.ParentsFirst;
        Skins = file.Skins;
        Clips = clips;
    }

    /// <summary>Below content/, without extension.</summary>
    public string Path { get; }

    /// <summary>In the order in which they are drawn.</summary>
    public IReadOnlyList<Bone> Bones { get; }

    /// <summary>Indices of the bones, each behind its parent.</summary>
    internal IReadOnlyList<int> ParentsFirst { get; }

    public IReadOnlySet<string> Skins { get; }
    public Clips Clips { get; }

    /// <summary>-1 when there is none.</summary>
    public int IndexOf(string bone)
    {
        for (int i = 0; i < Bones.Count; i++)
            if (Bones[i].Name == bone) return i;
        return -1;
    }

    /// <summary>By its name below rigs/.</summary>
    public static Skeleton? Get(string? name) => string.IsNullOrEmpty(name) ? null : Assets.Load<Skeleton>("Game/Rig/" + name);

    static Skeleton? IAsset<Skeleton>.Read(string path)
    {
        if (Assets.Files?.ReadText(path + ".svg") is not { } picture) return null;
        var file = SkeletonFile.Read(picture, path + ".svg");
        string[] bones = [.. file.Bones.Select(bone => bone.Name)];
        return new Skeleton(path, file, Clips.Read(Assets.Files.ReadText(path + ".anim") ?? "", path + ".anim", targets: bones));
    }
}

/// <summary>A group of a figure's picture that moves as one. Its joint is in figure units, y down as in the file; no parent is -1.</summary>
public readonly record struct Bone(string Name, int Parent, Vector2 Joint);
