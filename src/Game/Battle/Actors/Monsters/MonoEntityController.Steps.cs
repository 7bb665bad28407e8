using System.Numerics;

namespace Brimwold;

// How it walks.
public abstract partial class MonoEntityController
{
    /// <param name="speedRatio">Times the speed of its kind.</param>
    /// <returns>The step it wanted to take.</returns>
    protected Vector3 DOMoveFollowPlayer(float deltaTime, float speedRatio = 1) => DoMoveToPosition(HeroPlace, deltaTime, speedRatio);

    /// <inheritdoc cref="DOMoveFollowPlayer"/>
    protected Vector3 DoMoveToPosition(Vector3 target, float deltaTime, float speedRatio = 1)
    {
        var step = DirectionTo(target) * (EntityConfig.MoveSpeed * deltaTime * speedRatio);
        Translate(step);
        return step;
    }

    /// <param name="direction">Of length 1.</param>
    protected void DOMoveDirection(Vector3 direction, float deltaTime, float speedRatio = 1) =>
        Translate(direction * (EntityConfig.MoveSpeed * deltaTime * speedRatio));

    /// <summary>As far as there is room. Nothing while it is hidden. A boss stays in his arena.</summary>
    protected void Translate(Vector3 offset)
    {
        if (!GoData.NavAgent.Enabled) return;
        GameAssistant.DoNavAgentMove(GoData.NavAgent, offset, GoData.NavAreaMask);
        if (EntityConfig.Rank == EntityRank.Boss && BattleManager.PlayerState is { ArenaActive: true } hero) Node.Position = hero.ClampToArena(Place);
    }

    /// <summary>The arena ends before this place: who rushes or flies there turns back. Along the wall he may go on, so nobody is safe at it.</summary>
    protected static bool IsBeyondWall(Vector3 place)
    {
        var hero = BattleManager.PlayerState!;
        return hero.ArenaActive ? hero.ClampToArena(place) != place : !hero.IsInArena(place);
    }

    /// <summary>Along the ground, of length 1; zero when it stands there.</summary>
    protected Vector3 DirectionTo(Vector3 target)
    {
        var way = (target - Place) with { Y = 0 };
        return way.LengthSquared() < 1e-8f ? default : Vector3.Normalize(way);
    }
}
