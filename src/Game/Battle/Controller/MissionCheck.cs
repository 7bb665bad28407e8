namespace Brimwold;

/// <summary>Looks through the rows of a mission before the player pays for it.</summary>
public static class MissionCheck
{
    /// <returns>What is wrong with them; null when it can be played.</returns>
    public static string? FindFault(int missionId)
    {
        if (CsvAssistant.GetMissionCsv().GetRowByKey(missionId) is not { } mission) return $"there is no mission {missionId}";
        if (mission.MapSize.Length == 0) return $"mission {missionId} has no ground";
        if (mission.WavePool.Length == 0 || mission.TimePart.Length == 0) return $"mission {missionId} has no waves";
        foreach (int id in mission.WavePool)
        {
            if (CsvAssistant.GetWaveCsv().GetRowByKey(id) is not { } wave) return $"there is no wave {id}";
            if (wave.ViewNumber.Length == 0) return $"wave {id} has no view";
            int[] dots = wave.DotMonsterPool == 0 ? [] : [wave.DotMonsterPool];
            foreach (int monster in (int[])[.. wave.CircleMonsterPool, .. wave.CircleMonsterPool2, .. dots, .. wave.ElitePoll, .. wave.BossPool.SelectMany(pool => pool)])
                if (CsvAssistant.GetEntityCsv().GetRowByKey(monster) == null) return $"there is no monster {monster} for wave {id}";
        }
        return null;
    }
}
