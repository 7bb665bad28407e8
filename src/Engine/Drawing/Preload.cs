namespace Brimwold.Engine;

/// <summary>Pictures that are loaded ahead of need.</summary>
public sealed class Preload
{
    readonly List<PictureLoad> _loads;

    internal Preload(List<PictureLoad> loads) => _loads = loads;

    public bool IsDone => _loads.TrueForAll(static load => load.IsDone);

    /// <summary>From 0 to 1.</summary>
    public float Progress => _loads.Count == 0 ? 1 : _loads.Sum(static load => load.Progress * load.Sprites.Length) / _loads.Sum(static load => load.Sprites.Length);
}
