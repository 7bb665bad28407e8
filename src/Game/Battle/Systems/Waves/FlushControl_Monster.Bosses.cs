/*
 * Init of the wave calls SendBosses, which picks the ids, leaves out the fallen, lets SetArena
 * bound the hero and announce a wall, and then places the bosses round the point it returns. The
 * wall itself comes later: Announce stores its pieces and a countdown, and BuildBarrier, called
 * from IgnorePauseUpdate, creates them when that runs out, even while the clock of the waves is
 * held.
 */
using System.Numerics;

namespace Brimwold;

// Bosses and the arena in which they meet the hero.
public sealed partial class FlushControl_Monster
{
    const int CornerEffect = 1074, WallEffect = 1075;

    /// <summary>Seconds until the wall stands, for which it is announced, and in which its line is drawn.</summary>
    const float BarrierDelay = 1.8f, WarningTime = 2.3f, DrawingTime = .25f;

    /// <summary>Ahead of the hero in a street, and from one boss to the next.</summary>
    const float Ahead = 10, Apart = 3.5f;

    /// <summary>
    /// Above zero only while an announced wall is still to be built.
    /// </summary>
    float _barrierWait;
    int _barrierId;
    Vector3[] _barrier = [];

    void SendBosses()
    {
        var bosses = ChooseBosses();
        if (bosses.Count == 0)
        {
            GLog.LogError("Select boss error. Current GameModel - {0}.", GameDataHub.Mode.GameMode);
            return;
        }
        // Cut from the front: with one of three fallen, the second and third come. It follows the
        // check for an empty choice, so a row of fallen bosses is no error and just brings no
        // arena.
        bosses.RemoveRange(0, Math.Min(FallenGreat, bosses.Count));
        if (bosses.Count == 0) return;
        var rows = bosses.ConvertAll(id => CsvAssistant.GetEntityCsv().GetRowByKey(id)!);
        var place = SetArena(rows);
        for (int i = 0; i < rows.Count; i++) EntityFactory.CreateEntity(rows[i].ID, place + PlaceOf(i, rows.Count), EntitySpawnKind.EnemyFollow);
        _manager.AddBossIndex(bosses);
    }

    /// <summary>The first list, or one of the second in a challenge; what the rules add comes from the third.</summary>
    List<int> ChooseBosses()
    {
        var pools = Config.BossPool;
        int count = BattleManager.Affixes!.RuleConfig.GetBossCount(pools[0].Length);
        List<int> bosses = GameDataHub.Mode.GameMode == GameMode.Challenge ? [Any(pools[1])] : [.. pools[0]];
        while (bosses.Count < count && pools is [_, _, { Length: > 0 } more, ..]) bosses.Add(Any(more));
        return bosses;

        static int Any(int[] ids) => ids[Rand.Int(0, ids.Length)];
    }

    /// <summary>
    /// Offsets from the middle of the arena. Four or more stand on a circle, four of them 90
    /// degrees apart.
    /// </summary>
    static Vector3 PlaceOf(int index, int count) => count switch
    {
        1 => default,
        2 => new(index == 0 ? -Apart : Apart, 0, 0),
        3 => index switch { 0 => new(0, 0, Apart), 1 => new(-Apart, 0, 0), _ => new(Apart, 0, 0) },
        _ => EcsMath.GetDirection(360f / count * index) * Apart,
    };

    /// <returns>Where the bosses appear.</returns>
    Vector3 SetArena(List<EntityRow> bosses)
    {
        var map = InGameMapCtrl.Instance!;
        // Closed on all sides, the map is the arena itself, so no wall is announced.
        if (map is { LockLR: true, LockUD: true })
        {
            Confine(default, [map.WalkableWidth / 2, map.WalkableHeight / 2]);
            return default;
        }
        if (map.LockLR)
        {
            var street = bosses.MaxBy(boss => boss.BlockRange2)!;
            var middle = new Vector3(0, 0, Hero.Position.Z + Ahead);
            Confine(middle, [map.WalkableWidth / 2, street.BlockRange2]);
            // BlockRange2 is half the depth, the wall wants all of it: 12 gives 24, with rows 12
            // before and behind the middle.
            Announce(street.BlockID, FlushBarrier.GetTopBottomPos(middle, map.WalkableWidth, 2 * street.BlockRange2));
            return middle;
        }
        // The count of numbers goes before their sum, so a rectangle of 5 and 5 beats a circle of
        // 20.
        var widest = bosses.MaxBy(boss => (boss.BlockRange1.Length, boss.BlockRange1.Sum()))!;
        var center = Hero.Position + Vector3.UnitZ * widest.UnlockZBetweenBossAndPlayer;
        // No range means no bounds and no wall, only a place to appear.
        if (widest.BlockRange1.Length == 0) return center;
        Confine(center, widest.BlockRange1);
        Announce(widest.BlockID, widest.BlockRange1 is [var x, var z, ..] ? FlushBarrier.GetRectanglePos(center, 2 * x, 2 * z) : FlushBarrier.GetCirclePos(center, widest.BlockRange1[0]));
        return center;
    }

    /// <summary>
    /// Must run before Announce, which reads center and size back from the hero. One number is a
    /// radius, two are half the width and half the height.
    /// </summary>
    static void Confine(Vector3 center, float[] size)
    {
        Hero.SetArenaCenter(center);
        Hero.SetArenaSize(size);
        Hero.SetArenaActive(true);
    }

    /// <summary>A wall will stand here.</summary>
    void Announce(int pieceId, List<Vector3> places)
    {
        (_barrierId, _barrier, _barrierWait) = (pieceId, [.. places], BarrierDelay);
        var (center, size) = (Hero.ArenaCenter, Hero.ArenaSize);
        if (size is [var radius])
        {
            BattleManager.ShowCircleWarning(center, WarningTime, radius);
            return;
        }
        var (width, height) = (size[0], size[1]);
        bool isStreet = InGameMapCtrl.Instance!.LockLR;
        // In a rectangle each half line is 1 shorter, beside the corner effects; a street has no
        // corners.
        float corner = isStreet ? 0 : 1;
        ShowWall(center + new Vector3(0, 0, height), 90, width - corner);
        ShowWall(center - new Vector3(0, 0, height), 270, width - corner);
        if (isStreet) return;
        ShowWall(center - new Vector3(width, 0, 0), 0, height - corner);
        ShowWall(center + new Vector3(width, 0, 0), 180, height - corner);
        // Goes round from lower left to upper left, upper right and lower right, a quarter turn
        // further each time.
        for (int i = 0; i < 4; i++)
            Turn(FxManager.Get(CornerEffect, center + new Vector3(i < 2 ? -width : width, 0, i is 1 or 2 ? height : -height), 1, WarningTime), 90 * i);
    }

    /// <param name="length">Half of it.</param>
    static void ShowWall(Vector3 place, float angle, float length)
    {
        var wall = FxManager.Get(WallEffect, place, 1, WarningTime);
        Turn(wall, angle);
        // Starts without length and grows to it in DrawingTime.
        wall.Node.LocalScale = new(1, 1, 0);
        wall.Node.ScaleTo(new Vector3(1, 1, length), DrawingTime).Ease(Ease.QuadOut);
    }

    static void Turn(FxBase effect, float angle) => effect.Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * (MathF.PI / 180));

    void BuildBarrier(float deltaTime)
    {
        // The first test stops when nothing is pending, the second while time is left. Once the
        // wait has run out the first one holds, so a wall is built once.
        if (_barrierWait <= 0 || (_barrierWait -= deltaTime) > 0) return;
        EntityFactory.CreateEntity(_barrierId, _barrier, EntitySpawnKind.EnemyFollow, 0);
    }
}
