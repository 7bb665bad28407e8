using System.Numerics;
using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What the battle takes for granted of missions, waves, boxes and challenges.</summary>
static class MissionChecks
{
    /// <summary>Two item boxes do not stand closer than this.</summary>
    const float BoxDistance = 6;

    static List<MissionRow> Missions => CsvAssistant.GetMissionCsv().GetTable();
    static List<WaveRow> Waves => CsvAssistant.GetWaveCsv().GetTable();

    /// <summary>The missions that begin the table with 1, 2, 3 …</summary>
    public static IEnumerable<MissionRow> Chapters => Missions.TakeWhile((row, i) => row.ID == i + 1);

    /// <summary>Without a mission behind the chapters the game counts only one of them.</summary>
    public static IEnumerable<Problem> EndOfChapters()
    {
        if (Chapters.Count() == Missions.Count) yield return Wrong("Mission", Missions.Count, "ID", "a mission of another kind must follow the last chapter");
    }

    /// <summary>The main screen shows the picture of a chapter as a figure of the same name.</summary>
    public static IEnumerable<Problem> Pictures() =>
        from row in Chapters
        where Assets.Load<Skeleton>("Game/Rig/" + ChapterText.GetFigure(row.Icon))?.Clips.Find("Idle") == null
        select Wrong("Mission", row.ID, "Icon", "has no figure with an Idle");

    public static IEnumerable<Problem> Walls() =>
        from row in Missions
        where row.UDEdgeSize > 0 && row.LREdgeSize == 0
        select Wrong("Mission", row.ID, "LREdgeSize", "a map must not be closed only above and below");

    public static IEnumerable<Problem> Times()
    {
        foreach (var row in Missions)
        {
            if (row.TimePart[0] != 0 || row.TimePart.Zip(row.TimePart.Skip(1)).Any(pair => pair.First >= pair.Second)) yield return Wrong("Mission", row.ID, "TimePart", "must rise from 0");
            if (row.TimePart.Length != row.WavePool.Length + 1) yield return Wrong("Mission", row.ID, "TimePart", "one time for each wave and one for the end");
            if (row.WavePool.Distinct().Count() < row.WavePool.Length || row.WavePool.Any(wave => wave / 10000 != row.ID)) yield return Wrong("Mission", row.ID, "WavePool", "each wave once, and only its own");
        }
    }

    /// <summary>Item boxes stand within a tile of the map, apart from each other and from obstacles.</summary>
    public static IEnumerable<Problem> ItemBoxes()
    {
        foreach (var row in Missions)
        {
            var size = new Vector3(row.MapSize[0], 0, row.MapSize[^1]);
            foreach (var (i, place) in row.ItemPoison.Index())
            {
                if (Math.Abs(place.X) > size.X / 2 || Math.Abs(place.Z) > size.Z / 2) yield return Wrong("Mission", row.ID, "ItemPoison", $"{place.X},{place.Z} lies outside");
                if (row.ItemPoison.Take(i).Any(other => Vector3.Distance(place, other) < BoxDistance)) yield return Wrong("Mission", row.ID, "ItemPoison", $"{place.X},{place.Z} is too close to another");
                if (row.BlockPosition.Any(block => Covers(block, place, size))) yield return Wrong("Mission", row.ID, "ItemPoison", $"{place.X},{place.Z} lies in an obstacle");
            }
        }
    }

    /// <summary>What comes from a ring needs the shape of the ring, what comes in formation must not stay for ever.</summary>
    public static IEnumerable<Problem> Rings()
    {
        foreach (var row in Waves)
        {
            if (row.CircleRefreshTime > 0 && row.CircleRefreshType.Length == 0) yield return Wrong("Wave", row.ID, "CircleRefreshType", "a ring without a shape");
            if (row.CircleRefreshTime2 > 0 && row.CircleRefreshType2.Length == 0) yield return Wrong("Wave", row.ID, "CircleRefreshType2", "a ring without a shape");
            if (row.ElitePoll.Length > 0 && row.CircleRefreshType.Length == 0) yield return Wrong("Wave", row.ID, "ElitePoll", "has no first ring to come from");
            if (row.DotRefreshTime == 0) continue;
            if (row.DotRefreshCount.Length == 0) yield return Wrong("Wave", row.ID, "DotRefreshCount", "is empty");
            if (Entity(row.DotMonsterPool) is not ({ ControllerId: 0 } or { DeadTime: > 0 })) yield return Wrong("Wave", row.ID, "DotMonsterPool", "would stay for ever");
        }
    }

    /// <summary>With the bosses go their walls, whom they have called, and whom those leave behind.</summary>
    public static IEnumerable<Problem> Leftovers()
    {
        foreach (var row in Waves)
        {
            var company = new Queue<int>(row.BossPool.SelectMany(static pool => pool).Distinct().SelectMany(static id => CompanyOf(id).Append(Entity(id)!.BlockID)));
            var missing = new HashSet<int>();
            while (company.TryDequeue(out int id))
                if (!row.RecycleMonster.Contains(id) && missing.Add(id)) yield return Wrong("Wave", row.ID, "RecycleMonster", $"{id} would stay when the bosses have fallen");
                else foreach (int other in CompanyOf(id).Where(other => !row.RecycleMonster.Contains(other))) company.Enqueue(other);
        }
    }

    /// <summary>Bosses fight alone: whoever came before them goes with one of the waves between.</summary>
    public static IEnumerable<Problem> Stragglers()
    {
        foreach (var mission in Missions)
        {
            var street = new HashSet<int>();
            int last = 0;
            foreach (var row in mission.WavePool.Select(static id => CsvAssistant.GetWaveCsv().GetRowByKey(id)!))
            {
                if (row.BossPool.Count > 0)
                {
                    foreach (int monster in street) yield return Wrong("Wave", last, "RecycleMonster", $"{monster} would still be there when the bosses come");
                    street.Clear();
                }
                street.UnionWith([.. row.CircleMonsterPool, .. row.CircleMonsterPool2, .. row.ElitePoll]);
                if (row.DotRefreshTime > 0) street.Add(row.DotMonsterPool);
                street.ExceptWith(row.RecycleMonster);
                last = row.ID;
            }
        }
    }

    /// <summary>Monsters that are sent away all at once must not shoot once more.</summary>
    public static IEnumerable<Problem> LastShots() =>
        from row in Waves
        where row.IsKillDrop && row.RecycleMonster.Any(id => Entity(id)!.OnDeathWeaponId != 0)
        select Wrong("Wave", row.ID, "RecycleMonster", "dozens of last shots at once");

    public static IEnumerable<Problem> Boxes()
    {
        int chapter = 0;
        foreach (var row in CsvAssistant.GetMissionBoxCsv().GetTable())
        {
            if (row.ChapterId < chapter) yield return Wrong("MissionBox", row.ID, "ChapterId", "chapters must follow each other");
            if (row.WaveId / 10000 != row.ChapterId) yield return Wrong("MissionBox", row.ID, "WaveId", "is a wave of another chapter");
            chapter = row.ChapterId;
        }
    }

    /// <summary>Who holds out as long as a box says can open it, and hardly anybody sooner.</summary>
    public static IEnumerable<Problem> BoxTimes() =>
        from row in CsvAssistant.GetMissionBoxCsv().GetTable()
        where !MissionBoxRules.IsLastBoxOfChapter(row.ID)
        let mission = CsvAssistant.GetMissionCsv().GetRowByKey(row.ChapterId)!
        from wave in mission.WavePool.Zip(mission.TimePart, static (id, begins) => (id, begins))
        where wave.id == row.WaveId && row.Timedescribe * 60 - wave.begins is < 0 or > 30
        select Wrong("MissionBox", row.ID, "Timedescribe", $"its wave begins after {wave.begins} seconds");

    /// <summary>The page and the info panel have room for exactly these.</summary>
    public static IEnumerable<Problem> Challenges()
    {
        var all = CsvAssistant.GetchallengeCsv().GetTable();
        foreach (var chapter in Chapters)
            if (!all.Where(row => row.MissionID == chapter.ID).Select(row => row.Level).SequenceEqual([1, 2, 3])) yield return Wrong("Mission", chapter.ID, "ID", "has not the challenges 1, 2, 3");
        foreach (var row in all)
        {
            if (row.unlock[0] == 1 ? !Chapters.Any(chapter => chapter.ID == row.unlock[1]) : CsvAssistant.GetchallengeCsv().GetRowByKey(row.unlock[1]) == null)
                yield return Wrong("challenge", row.ChallengeID, "unlock", $"there is no {row.unlock[1]}");
            if (Sprites.Get($"challenge/challenge_icon_{row.IconID:000}") == null) yield return Wrong("challenge", row.ChallengeID, "IconID", "there is no such picture");
            if (CsvAssistant.GetRewardCsv().GetRowByKey(row.Reward)!.reward.Count > 4) yield return Wrong("challenge", row.ChallengeID, "Reward", "the panel shows only four");
        }
    }

    /// <summary>Whom a monster calls, and whom it leaves when it dies.</summary>
    static IEnumerable<int> CompanyOf(int id)
    {
        if (Entity(id) is not { } row) return [];
        return row.ComponentParam.Select(static part => part.GetInt("EntityId")).Append(row.ControllerParam.GetInt("CallId")).Where(static other => other > 0);
    }

    static EntityRow? Entity(int id) => CsvAssistant.GetEntityCsv().GetRowByKey(id);

    /// <summary>The map repeats itself, and so do its obstacles.</summary>
    static bool Covers(float[] block, Vector3 place, Vector3 map)
    {
        float x = MathF.IEEERemainder(place.X - block[0], map.X), z = MathF.IEEERemainder(place.Z - block[1], map.Z);
        return Math.Abs(x) < 3.2f && Math.Abs(z) < 2.5f;
    }
}
