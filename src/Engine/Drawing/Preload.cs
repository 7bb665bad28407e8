namespace Brimwold.Engine;

/// <summary>Pictures that are loaded ahead of need.</summary>
public sealed class Preload
{
    readonly List<PictureLoad> _loads;

    internal Preload(List<PictureLoad> loads) => _loads = loads;

    public bool IsDone => _loads.TrueForAll(static load => load.IsDone);
}
