/*
 * Keeps used bodies in a stack per kind. Lend hands one out, or makes one if none is free, and
 * Return switches it off and stacks it.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Bodies that nobody has at the moment, by kind.</summary>
sealed class Bodies(Node field)
{
    readonly Dictionary<MonsterKind, Stack<Body>> _free = [];

    public Body Lend(MonsterKind kind, Vector2 place)
    {
        if (!Free(kind).TryPop(out var body))
        {
            body = kind.IsElite ? new EliteBody { Kind = kind } : new CrowdBody { Kind = kind };
            new Node(kind.Figure, field).Add(body);
        }
        // Comes after the body is on its node, because Enter uses the Feet and Figure that Wake
        // sets.
        body.Enter(place);
        return body;
    }

    public void Return(Body body)
    {
        body.Node.Active = false;
        Free(body.Kind).Push(body);
    }

    Stack<Body> Free(MonsterKind kind) => _free.TryGetValue(kind, out var free) ? free : _free[kind] = new();
}
