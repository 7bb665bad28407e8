using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Remembers the last moments of a drag, to tell how fast it ended.</summary>
sealed class DragTrace
{
    const double Memory = .1, Rest = .05;

    readonly List<(double Time, Vector2 Place)> _places = [];

    public void Begin(Vector2 place)
    {
        _places.Clear();
        _places.Add((Time.UnscaledNowExact, place));
    }

    public void Add(Vector2 place)
    {
        _places.RemoveAll(static p => p.Time < Time.UnscaledNowExact - Memory);
        _places.Add((Time.UnscaledNowExact, place));
    }

    /// <summary>Units a second; 0 when the finger rested before it left.</summary>
    public Vector2 Speed
    {
        get
        {
            var (first, last) = (_places[0], _places[^1]);
            if (Time.UnscaledNowExact - last.Time > Rest) return default;
            return (last.Place - first.Place) / (float)Math.Max(last.Time - first.Time, Time.Step);
        }
    }
}
