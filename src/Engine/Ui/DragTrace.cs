using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Remembers the last moments of a drag, to tell how fast it ended.</summary>
sealed class DragTrace
{
    const double Memory = .1;

    readonly List<(double Time, Vector2 Place)> _places = [];

    public void Begin(Vector2 place)
    {
        _places.Clear();
        _places.Add((Time.UnscaledNowExact, place));
    }

    public void Add(Vector2 place)
    {
        Forget();
        _places.Add((Time.UnscaledNowExact, place));
    }

    /// <summary>Units a second, at the end of the drag; 0 when it rested before.</summary>
    public Vector2 Speed(Vector2 place)
    {
        Forget();
        if (_places.Count == 0) return default;
        var (time, first) = _places[0];
        return (place - first) / (float)Math.Max(Time.UnscaledNowExact - time, Time.Step);
    }

    void Forget() => _places.RemoveAll(static p => p.Time < Time.UnscaledNowExact - Memory);
}
