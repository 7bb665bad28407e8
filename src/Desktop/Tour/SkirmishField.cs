namespace Brimwold.Desktop;

/// <summary>Where a skirmish begins. The rows of its chapter are changed for it, until the tables are loaded again.</summary>
/// <param name="Wave">Place of the wave in the mission.</param>
readonly record struct SkirmishField(int Mission, int Wave)
{
    const int Hour = 3600;

    /// <summary>Plain monsters of each kind.</summary>
    const int Crowd = 8;

    /// <summary>Around the hero, in sight.</summary>
    static readonly float[] Near = [7, 10];

    public static SkirmishField Make(Skirmish wish)
    {
        int[] monsters = [.. wish.Monsters.Select(SkirmishNames.Monster)];
        var missions = CsvAssistant.GetMissionCsv().GetTable().FindAll(row => wish.Chapter is not { } id || row.ID == id);
        if (missions.Count == 0) throw new TourException($"there is no chapter {wish.Chapter}");

        var (mission, wave) = missions.SelectMany(row => row.WavePool.Select((_, i) => (row, i)))
            .FirstOrDefault(place => Pools(WaveOf(place.row, place.i)).Intersect(monsters).Any(), (row: missions[0], i: 0));
        if (wish.Second is { } second)
        {
            wave = Math.Clamp(Array.FindLastIndex(mission.TimePart, time => time <= second), 0, mission.WavePool.Length - 1);
            mission.TimePart[wave] = second;
        }
        if (monsters.Length > 0)
        {
            // Nobody else comes for an hour. Who falls in a last wave leaves nothing, so it is one only for a boss: his fall wins.
            int start = mission.TimePart[wave], more = monsters.Any(((EntityCsvPlus)CsvAssistant.GetEntityCsv()).ContainBoss) ? 0 : 1;
            mission.WavePool = [.. mission.WavePool[..(wave + 1)], .. Enumerable.Repeat(mission.WavePool[wave], more)];
            mission.TimePart = [.. mission.TimePart[..(wave + 1)], .. Enumerable.Range(1, 1 + more).Select(hours => start + hours * Hour)];
            Fill(WaveOf(mission, wave), monsters);
        }
        return new(mission.ID, wave);
    }

    static WaveRow WaveOf(MissionRow mission, int wave) => CsvAssistant.GetWaveCsv().GetRowByKey(mission.WavePool[wave])!;

    /// <summary>Bosses of challenges are at home elsewhere.</summary>
    static IEnumerable<int> Pools(WaveRow wave) =>
        [.. wave.BossPool.Take(1).SelectMany(pool => pool), .. wave.ElitePoll, .. wave.CircleMonsterPool, .. wave.CircleMonsterPool2, wave.DotMonsterPool];

    /// <summary>Bosses come once and in their arena, all others again and again.</summary>
    static void Fill(WaveRow wave, int[] monsters)
    {
        var entities = (EntityCsvPlus)CsvAssistant.GetEntityCsv();
        const int plain = 1;
        var kinds = monsters.ToLookup(id => entities.ContainBoss(id) ? 0 : entities.GetRowByKey(id)!.Type == plain ? 1 : 2);
        wave.BossPool = kinds.Contains(0) ? [[.. kinds[0]]] : [];
        (wave.CircleMonsterPool, wave.CircleMonsterPool2) = ([.. kinds[1]], [.. kinds[2]]);
        (wave.CircleRefreshCount, wave.CircleRefreshCount2) = (kinds[1].Count() * Crowd, kinds[2].Count());
        wave.CircleRefreshTime = wave.CircleRefreshTime2 = 2;
        wave.CircleRefreshType = wave.CircleRefreshType2 = Near;
        (wave.ElitePoll, wave.DotRefreshTime) = ([], 0);
    }
}
