using System.Numerics;

namespace Brimwold;

/// <summary>Makes whoever is hit wobble like jelly.</summary>
public sealed class ScalingManager : MonoGlobalSingleton<ScalingManager>
{
    /// <summary>When, and how wide and how high he is then.</summary>
    static readonly (float Time, float Width, float Height)[] Keys =
        [(0, 1, 1), (.066f, .6f, 1.4f), (.099f, .72f, 1.25f), (.133f, .6f, 1.4f), (.232f, 1.22f, .7f), (.332f, .75f, 1.25f), (.431f, 1.1f, .9f), (.531f, 1, 1)];

    readonly List<Wobble> _wobbles = [];

    /// <param name="scalingRatio">How deep it goes; 1 is usual.</param>
    /// <param name="timeRatio">How fast.</param>
    public void Add(Node? node, float scalingRatio, float timeRatio)
    {
        if (!node.Alive()) return;
        int running = _wobbles.Count - 1;
        while (running >= 0 && _wobbles[running].Node != node) running--;
        var rest = running < 0 ? node.LocalScale : _wobbles[running].Rest;
        var started = new Wobble(node, rest, scalingRatio, timeRatio, 0);
        if (running < 0) _wobbles.Add(started);
        else _wobbles[running] = started;
    }

    protected override void Update()
    {
        for (int i = _wobbles.Count - 1; i >= 0; i--)
        {
            var wobble = _wobbles[i];
            wobble = _wobbles[i] = wobble with { Age = wobble.Age + Time.Delta * wobble.Speed };
            bool isOver = wobble.Age >= Keys[^1].Time;
            // Who has gone back to the pool meanwhile has another size.
            if (!wobble.Node.Alive() || !wobble.Node.ActiveInTree) _wobbles.RemoveAt(i);
            else
            {
                wobble.Node.LocalScale = isOver ? wobble.Rest : wobble.Rest * At(wobble.Age, wobble.Depth);
                if (isOver) _wobbles.RemoveAt(i);
            }
        }
    }

    static Vector3 At(float age, float depth)
    {
        int next = 1;
        while (Keys[next].Time <= age) next++;
        var (a, b) = (Keys[next - 1], Keys[next]);
        float part = (age - a.Time) / (b.Time - a.Time);
        float width = float.Lerp(a.Width, b.Width, part), height = float.Lerp(a.Height, b.Height, part);
        return new(1 + (width - 1) * depth, 1, 1 + (height - 1) * depth);
    }

    readonly record struct Wobble(Node Node, Vector3 Rest, float Depth, float Speed, float Age);
}
