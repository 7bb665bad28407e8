using System.Text.Json.Nodes;

namespace Brimwold;

// What is kept of a run, and what is told of the hero.
public static partial class BattleManager
{
    /// <summary>Everything as it is now, with the wave that was kept last.</summary>
    public static void SaveBattleCounters()
    {
        Record(GameDataHub.Battle.Counters.WaveIndex);
        GameDataHub.Battle.SaveData();
    }

    /// <summary>It is decided how the run ends, unless the hero stands up again. Whoever closes the game now does not play it once more.</summary>
    public static void KeepEnd(bool finish)
    {
        KeepResult(finish);
        GameDataHub.Battle.SetInBattle(false);
        GameDataHub.Battle.SaveData();
    }

    /// <summary>How strong the hero is, sealed.</summary>
    public static bool BuildCheckData(out string data)
    {
        data = "";
        if (PlayerState == null) return false;
        var strength = new JsonObject { ["atk"] = GetPlayerAtk(), ["hp"] = GetPlayerMaxHp(), ["equip"] = GetEquipment() };
        data = AesStringCipher.Encrypt(strength.ToJsonString(), BuildSettings.ReportKey);
        return true;
    }

    public static int GetPlayerAtk() => (int)BattleUnitRegistry.PlayerStats.GetAp();
    public static int GetPlayerMaxHp() => (int)BattleUnitRegistry.PlayerStats.GetMaxHp();

    /// <summary>Id and level of each worn piece.</summary>
    internal static JsonArray GetEquipment() =>
        [.. EquipManager.Instance.GetWornEquipIdLevels().Select(worn => new JsonArray(worn.EquipId, worn.Level))];

    static void RecordWave(object[] args)
    {
        if ((FlushNoticeEvent)GameAssistant.GetListenerParam(args, 0, 0) is < FlushNoticeEvent.Default or > FlushNoticeEvent.BoseWaveWarning) return;
        Record(GameAssistant.GetListenerParam(args, 1, 0));
        GameDataHub.Battle.SetDirty();
    }

    /// <summary>Whoever is cut off now neither loses his choice nor gets another one.</summary>
    static void RecordChoice()
    {
        _hasChosen = false;
        Record(GameDataHub.Battle.Counters.WaveIndex);
        GameDataHub.Battle.SetDirty();
    }

    static void Record(int waveIndex)
    {
        foreach (var module in Modules.OfType<IResumableModule>()) module.WriteToSave();
        GameDataHub.Battle.PlayerRecord.ChestIds = [.. Unopened];
        var counters = GameDataHub.Battle.Counters;
        (counters.WaveIndex, counters.KillCount, counters.ShotCount) = (waveIndex, KillCount, ShotCount);
        if (WaveManager?.CurrentControl is { } wave) counters.FallenGreat = wave.FallenGreat;
        KeepResult(finish: false);
    }

    /// <summary>What the server hears at the next start if the game is closed now and the run cannot go on.</summary>
    static void KeepResult(bool finish)
    {
        var result = new GameOverResult();
        SumUp(result, finish);
        if (GameDataHub.Mode.CollectsGameOverReward()) RewardState!.FillRewards(result);
        NetworkManager.KeepMissionComplete(result);
    }
}
