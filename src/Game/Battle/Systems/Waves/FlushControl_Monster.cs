/*
 * The constructor turns the wave's row into timers, and FlushManager then calls Init when the wave
 * begins and DeInit when it ends. Update drives the timers and stops while the clock is held;
 * IgnorePauseUpdate does not, and sends out what FillRing has queued. Rings are filled by the
 * number still missing, which the manager works out from its counts of the living.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>One wave: two rings that are kept full, formations, item boxes, an elite, bosses.</summary>
public sealed partial class FlushControl_Monster
{
    readonly FlushManager _manager;
    readonly List<FlushTypeInterval> _timers = [];
    readonly Queue<Group> _waiting = [];
    /// <summary>
    /// Shared scratch space: clear it before use, and hand on copies, since the next timer
    /// overwrites it.
    /// </summary>
    readonly List<Vector3> _places = [];

    public FlushControl_Monster(WaveRow row, FlushManager manager, float lifeTime, int waveIndex)
    {
        (Config, _manager, LifeTime, WaveIndex) = (row, manager, lifeTime, waveIndex);
        // No timer without a refresh time or a known monster, whose ThroughWall the formation
        // needs.
        if (row.DotRefreshTime > 0 && CsvAssistant.GetEntityCsv().GetRowByKey(row.DotMonsterPool) is { } monster)
        {
            var formation = new FlushPosPoint(row.DotRefresh_type, monster.ThroughWall);
            _timers.Add(new(row.DotRefreshTime, () => SendFormations(formation)));
        }
        if (row.RoadBlockNumber is [var boxes, var seconds, ..]) _timers.Add(new(seconds, () => _manager.CreateItem(boxes)));
        AddRing(row.CircleRefreshTime, row.CircleRefreshType, row.CircleMonsterPool, 1);
        AddRing(row.CircleRefreshTime2, row.CircleRefreshType2, row.CircleMonsterPool2, 2);
    }

    public WaveRow Config { get; }

    /// <summary>Its place in the mission.</summary>
    public int WaveIndex { get; }
    /// <summary>
    /// The manager adds it to the end of the wave before, so it is a length, not a point in time.
    /// </summary>
    public float LifeTime { get; }

    /// <summary>Its elites and bosses who have fallen. What they have left is kept, so a run that goes on does not bring them again.</summary>
    public int FallenGreat { get; set; }

    /// <summary>It begins.</summary>
    public void Init()
    {
        // Uses the range of the first ring, even if that ring has no timer; without a usable range
        // no elite comes.
        if (FallenGreat == 0 && Config.ElitePoll is { Length: > 0 } elites && FlushPosBase.Create(Config.CircleRefreshType) is { } ring)
        {
            _places.Clear();
            ring.AddPlaces(Hero.Position, 1, _places);
            EntityFactory.CreateEntity(elites[Rand.Int(0, elites.Length)], _places[0], EntitySpawnKind.EnemyFollow);
        }
        // Without bosses, the arena of an earlier wave must be opened again.
        if (Config.BossPool.Count > 0) SendBosses();
        else Hero.SetArenaActive(false);
        BattleManager.BattleListener.Broadcast(BattleEvent.FlushNotice, Config.Notice, WaveIndex, Config.ID);
    }

    /// <summary>It is over, or the run is.</summary>
    public void DeInit()
    {
        const float delay = 1;
        if (Config.GetItemOnFinish is { Length: > 0 } gifts)
            Sequence.Of(this).Unscaled().Wait(delay).Call(() =>
            {
                // The next run may have begun by now.
                if (BattleManager.WaveManager != _manager) return;
                foreach (int gift in gifts) ItemManager.WaitCollect.Enqueue(gift);
            });
        // Monsters not named there live on into the next wave.
        if (Config.RecycleMonster.Length == 0) return;
        var world = BattleWorld.World;
        foreach (var entity in world.All.With<CEntityEnemy, CId>().Without<CDestroyDelay>())
        {
            ref var id = ref world.Get<CId>(entity);
            if (!Config.RecycleMonster.Contains(id.EntityId)) continue;
            // Set only when they shall drop nothing; other flags are kept.
            if (!Config.IsKillDrop) id.ComponentFlags |= ComponentFlags.CSystemKill;
            world.Get<CDestroy>(entity).Destroy = true;
        }
    }

    /// <summary>Stands still with the clock of the waves.</summary>
    public void Update(float deltaTime)
    {
        foreach (var timer in _timers) timer.Update(deltaTime);
    }

    /// <summary>Goes on without it.</summary>
    public void IgnorePauseUpdate(float deltaTime)
    {
        BuildBarrier(deltaTime);
        // One group per call, so a big refill is spread over several frames.
        if (_waiting.TryDequeue(out var group)) EntityFactory.CreateEntity(group.Id, group.Places, EntitySpawnKind.EnemyFollow, group.Counter);
    }

    static BattlePlayerState Hero => BattleManager.PlayerState!;

    void AddRing(int seconds, float[] range, int[] monsters, int counter)
    {
        // A ring needs a time, monsters and a valid range; if one is missing, it is left out.
        if (seconds > 0 && monsters.Length > 0 && FlushPosBase.Create(range) is { } ring) _timers.Add(new(seconds, () => FillRing(ring, monsters, counter)));
    }

    /// <summary>All kinds in equal parts; the first one has what is left over. They come a few at a time.</summary>
    void FillRing(FlushPosBase ring, int[] monsters, int counter)
    {
        // Can be negative when more are alive than this wave allows; then nothing comes.
        int missing = counter == 1 ? _manager.GetCreateCount() : _manager.GetCreateCount2();
        if (missing < 1) return;
        _places.Clear();
        ring.AddPlaces(Hero.Position, missing, _places);
        // With 11 missing and three kinds, the shares are 5, 3 and 3; with 2 missing they are 2, 0
        // and 0.
        for (int i = 0, next = 0; i < monsters.Length; i++)
            for (int left = missing / monsters.Length + (i == 0 ? missing % monsters.Length : 0); left > 0; left -= Constant.MaxFlushCount)
            {
                int count = Math.Min(left, Constant.MaxFlushCount);
                // Each group takes the next stretch of places, so the ring must have given as many
                // as are missing.
                _waiting.Enqueue(new(monsters[i], [.. _places.GetRange(next, count)], counter));
                next += count;
            }
    }

    void SendFormations(FlushPosPoint formation)
    {
        const int firstWay = 2, lastWay = 5;
        // Types 2 to 5 map onto four kinds in a row, so 4 is two after EnemyStraightMoveUp. Other
        // numbers head for the player.
        var kind = Config.DotMove_type is >= firstWay and <= lastWay
            ? EntitySpawnKind.EnemyStraightMoveUp + Config.DotMove_type - firstWay
            : EntitySpawnKind.EnemyStraightMoveToPlayer;
        // The first number is how many formations, the second how many places are asked for in
        // each.
        for (int i = 0; i < Config.DotRefreshCount[0]; i++)
        {
            _places.Clear();
            formation.AddPlaces(Hero.Position, Config.DotRefreshCount[1], _places);
            // Counter 0 belongs to neither ring, unlike the 1 and 2 that FillRing passes on.
            if (_places.Count > 0) EntityFactory.CreateEntity(Config.DotMonsterPool, [.. _places], kind, 0);
        }
    }

    readonly record struct Group(int Id, Vector3[] Places, int Counter);
}
