/*
 * Squashes and stretches a node along a fixed curve of keys, then gives it back its size at rest.
 * Add starts or restarts an entry in a dictionary keyed by node; Update ages each entry, scales
 * the node by what At blends between two keys, and drops the entry when the curve ends or the node
 * is dead or inactive.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold;

/// <summary>Makes whoever is hit wobble like jelly.</summary>
public sealed class ScalingManager : MonoGlobalSingleton<ScalingManager>
{
    /// <summary>When, and how wide and how high he is then.</summary>
    static readonly (float Time, float Width, float Height)[] Keys =
        [(0, 1, 1), (.066f, .6f, 1.4f), (.099f, .72f, 1.25f), (.133f, .6f, 1.4f), (.232f, 1.22f, .7f), (.332f, .75f, 1.25f), (.431f, 1.1f, .9f), (.531f, 1, 1)];

    readonly Dictionary<Node, Wobble> _wobbles = [];

    /// <param name="scalingRatio">How deep it goes; 1 is usual.</param>
    /// <param name="timeRatio">How fast.</param>
    public void Add(Node? node, float scalingRatio, float timeRatio)
    {
        if (!node.Alive()) return;
        ref var wobble = ref CollectionsMarshal.GetValueRefOrAddDefault(_wobbles, node, out bool runs);
        // A hit during a wobble keeps the old Rest: the present scale is distorted, and taken as
        // rest it would leave him misshapen for good.
        wobble = new(runs ? wobble.Rest : node.LocalScale, scalingRatio, timeRatio);
    }

    protected override void Update()
    {
        foreach (var node in _wobbles.Keys)
        {
            ref var wobble = ref CollectionsMarshal.GetValueRefOrNullRef(_wobbles, node);
            wobble.Age += Time.Delta * wobble.Speed;
            bool isOver = wobble.Age >= Keys[^1].Time;
            // Who has gone back to the pool meanwhile has another size.
            bool isGone = !node.Alive() || !node.ActiveInTree;
            if (!isGone) node.LocalScale = isOver ? wobble.Rest : wobble.Rest * At(wobble.Age, wobble.Depth);
            if (isGone || isOver) _wobbles.Remove(node);
        }
    }

    static Vector3 At(float age, float depth)
    {
        // Age must lie below the last key, else the search leaves the array; Update asks only
        // then. Age .05 at depth 1 lies .76 of the way to .066, so width is about .7 and height
        // 1.3.
        int next = 1;
        while (Keys[next].Time <= age) next++;
        var (a, b) = (Keys[next - 1], Keys[next]);
        float part = (age - a.Time) / (b.Time - a.Time);
        float width = float.Lerp(a.Width, b.Width, part), height = float.Lerp(a.Height, b.Height, part);
        return new(1 + (width - 1) * depth, 1, 1 + (height - 1) * depth);
    }

    record struct Wobble(Vector3 Rest, float Depth, float Speed)
    {
        public float Age;
    }
}
