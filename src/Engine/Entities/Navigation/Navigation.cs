using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Where agents may walk: a rectangle for each area, less the obstacles. On the ground x is right and z up the screen, so a
/// <see cref="Rect"/> here measures x and z.
/// </summary>
public static class Navigation
{
    /// <summary>The part of an overlap that an agent makes good in one step: all of it at once would set a dense crowd trembling.</summary>
    const float Yield = .3f;

    static readonly List<(int Area, Rect Ground)> Grounds = [];
    static readonly List<NavObstacle> Obstacles = [];
    static readonly List<NavAgent?> Agents = [];

    /// <summary>The lowest is taken first: so the same battle is the same again in a later run.</summary>
    static readonly PriorityQueue<int, int> FreePlaces = new();
    static readonly Discs ObstacleDiscs = new(), AgentDiscs = new();
    static int _frame = -1;

    /// <summary>The ground of an area, one bit; null: there is none. Agents without any ground walk everywhere.</summary>
    public static void SetArea(int area, Rect? ground)
    {
        Grounds.RemoveAll(g => g.Area == area);
        if (ground is { } rect) Grounds.Add((area, rect));
    }

    internal static bool IsWalkable(Vector2 point, int areas) => OnGround(point, areas) == point;

    /// <summary>Where an agent comes out that wants to go this far.</summary>
    internal static Vector2 Walk(NavAgent agent, Vector2 way)
    {
        Settle();
        var at = agent.Node.Ground;
        if (agent.Priority > 0) way += GiveWay(agent, at + way);
        // In paces so short that none leads through an obstacle.
        int paces = 1 + (int)Math.Min(way.Length() / Math.Max(agent.Radius, .1f), 100);
        for (int i = 0; i < paces; i++) at = Fit(agent, at + way / paces);
        return at;
    }

    /// <summary>The nearest point that is ground and free of obstacles.</summary>
    internal static Vector2 Fit(NavAgent agent, Vector2 point)
    {
        Settle();
        foreach (int i in ObstacleDiscs.Touching(point, agent.Radius)) point = Obstacles[i].PushOut(point, agent.Radius);
        point = OnGround(point, agent.Areas);
        if (agent.Place >= 0) AgentDiscs.Set(agent.Place, point, agent.Radius);
        return point;
    }

    internal static void Add(NavObstacle obstacle)
    {
        Obstacles.Add(obstacle);
        _frame = -1;
    }

    internal static void Remove(NavObstacle obstacle)
    {
        Obstacles.Remove(obstacle);
        _frame = -1;
    }

    internal static void Add(NavAgent agent)
    {
        if (!FreePlaces.TryDequeue(out agent.Place, out _))
        {
            agent.Place = Agents.Count;
            Agents.Add(null);
            AgentDiscs.Add(default, 0);
        }
        Agents[agent.Place] = agent;
        AgentDiscs.Set(agent.Place, agent.Node.Ground, agent.Radius);
    }

    internal static void Remove(NavAgent agent)
    {
        Agents[agent.Place] = null;
        AgentDiscs.Set(agent.Place, new(float.NaN), 0);
        FreePlaces.Enqueue(agent.Place, agent.Place);
        agent.Place = -1;
    }

    internal static void Clear()
    {
        Grounds.Clear();
        Obstacles.Clear();
        Agents.Clear();
        FreePlaces.Clear();
        AgentDiscs.Clear();
        _frame = -1;
    }

    /// <summary>Once a frame: takes over what others have moved.</summary>
    static void Settle()
    {
        if (_frame == Time.Frame) return;
        _frame = Time.Frame;
        ObstacleDiscs.Clear();
        foreach (var obstacle in Obstacles)
        {
            var (middle, radius) = obstacle.Settle();
            ObstacleDiscs.Add(middle, radius);
        }
        foreach (var agent in Agents)
            if (agent != null) AgentDiscs.Set(agent.Place, agent.Node.Ground, agent.Radius);
    }

    static Vector2 GiveWay(NavAgent agent, Vector2 at)
    {
        var way = Vector2.Zero;
        foreach (int i in AgentDiscs.Touching(at, agent.Radius))
        {
            var other = Agents[i]!;
            if (other == agent || other.Priority > agent.Priority) continue;
            var apart = at - AgentDiscs.Middle(i);
            float distance = apart.Length();
            // Two on the same spot part in directions of their own.
            if (distance == 0) apart = new(MathF.Sin(agent.Place), MathF.Cos(agent.Place));
            way += apart.Normalized() * (agent.Radius + other.Radius - distance);
        }
        return way * Yield;
    }

    static Vector2 OnGround(Vector2 point, int areas)
    {
        var nearest = point;
        float distance = float.PositiveInfinity;
        foreach (var (area, ground) in Grounds)
        {
            if ((area & areas) == 0) continue;
            var inside = Vector2.Clamp(point, ground.Min, ground.Max);
            float away = Vector2.DistanceSquared(point, inside);
            if (away < distance) (nearest, distance) = (inside, away);
        }
        return nearest;
    }
}
