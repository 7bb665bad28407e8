using System.Numerics;

namespace Brimwold;

// Whom shots are aimed at.
static partial class MainCreatorAssistant
{
    const float Far = 10000;

    static readonly Vector3 Ahead = Vector3.UnitZ;

    /// <param name="type">
    /// 0 the hero, 1 the nearest enemy or where the hero looks, 2 any enemy in the picture, 3 where the hero looks, 4 anywhere, 5 here, 6 away from the hero,
    /// 7 the enemy who stands best where the hero looks.
    /// </param>
    public static Vector3 GetTargetPos(int type, Vector3 from)
    {
        var hero = BattleManager.PlayerState!;
        switch (type)
        {
            case 0: return hero.Position;
            case 1: return GoManager.FindNearestEnemy ? GoManager.NearestEnemyPos : from + hero.AimDirection;
            case 2: return FindAny() ?? from + Ahead;
            case 3: return from + hero.AimDirection;
            case 4: return from + EcsMath.GetDirection(Rand.Float(0, 360));
            case 5: return from;
            case 6: return from + (from == hero.Position ? Ahead : (from - hero.Position).Normalized());
            case 7: return FindInSight(hero) ?? hero.Position + hero.AimDirection * Far;
            default:
                GLog.LogError("Can't find targetPos type - {0}, Make sure you already register it.", type);
                return hero.Position + Ahead;
        }
    }

    static Vector3? FindAny()
    {
        var (world, seen, chosen) = (BattleWorld.World, 0, (Vector3?)null);
        foreach (var enemy in Targets)
        {
            var place = world.Get<Translation>(enemy).Value;
            // Each of those who are seen is chosen as often.
            if (IsSeen(place) && Rand.Int(0, ++seen) == 0) chosen = place;
        }
        return chosen;
    }

    static Vector3? FindInSight(BattlePlayerState hero)
    {
        var (world, best, chosen) = (BattleWorld.World, Constant.SearchAimRangeAngle / 2, (Vector3?)null);
        foreach (var enemy in Targets)
        {
            var place = world.Get<Translation>(enemy).Value;
            float aside = Math.Abs(EcsMath.GetAngle_XZ(hero.AimDirection, place - hero.Position));
            if (aside > best || !IsSeen(place)) continue;
            (best, chosen) = (aside, place);
        }
        return chosen;
    }

    static bool IsSeen(Vector3 place) => InGameCameraCtrl.Instance?.ContainInScreen(place) ?? true;

    static Query Targets => OnePerRun<State>.Instance.Targets;

    sealed class State
    {
        public readonly Query Targets = BattleWorld.World.All.With<CEntityEnemy, Translation>().Without<CDestroyDelay>().Without<CWall>().Without<CUnselectable>();
    }
}
