using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Pellack.Framework.Utility.Crypto;

namespace Brimwold;

/// <summary>Counts a few facts of a run apart from those who act on them, so that the game server can check its result.</summary>
public sealed class BattleReport : BattleModuleBase, IResumableModule
{
    /// <summary>The server wants "+" as it is.</summary>
    static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public int PlayerHitCount, DamageTakenCount;

    /// <summary>Picked up experience by the id of its item.</summary>
    public int Exp103Count, Exp100Count, Exp101Count, Exp102Count;

    /// <summary>Skills that the player has chosen.</summary>
    public int LearnedSkillCount;

    /// <summary>Told before the hero takes a hit; only those count that he takes.</summary>
    public void AddPlayerHitCount(int damage)
    {
        if (BattleManager.PlayerState!.Accepts(damage)) PlayerHitCount++;
    }

    /// <summary>The hero has picked up one of the crystals that the server wants to know of.</summary>
    public void CountCrystal(int itemId)
    {
        switch (itemId)
        {
            case 100: Exp100Count++; break;
            case 101: Exp101Count++; break;
            case 102: Exp102Count++; break;
            case 103: Exp103Count++; break;
        }
    }

    public override void OnInitAfter() => RestoreFromSave();
    public override void OnGameStart() => BattleManager.PlayerState!.DamageTakenEvent += CountDamageTaken;
    public override void OnGameOver() => BattleManager.PlayerState!.DamageTakenEvent -= CountDamageTaken;

    public void WriteToSave()
    {
        var record = GameDataHub.Battle.PlayerRecord;
        (record.ReportExp103, record.ReportExp100, record.ReportExp101, record.ReportExp102) = (Exp103Count, Exp100Count, Exp101Count, Exp102Count);
        (record.ReportPlayerHits, record.ReportDamageTaken, record.ReportLearnedSkills) = (PlayerHitCount, DamageTakenCount, LearnedSkillCount);
    }

    public void RestoreFromSave()
    {
        if (!BattleManager.IsResume) return;
        var record = GameDataHub.Battle.PlayerRecord;
        (Exp103Count, Exp100Count, Exp101Count, Exp102Count) = (record.ReportExp103, record.ReportExp100, record.ReportExp101, record.ReportExp102);
        (PlayerHitCount, DamageTakenCount, LearnedSkillCount) = (record.ReportPlayerHits, record.ReportDamageTaken, record.ReportLearnedSkills);
    }

    /// <summary>The run as it stands, sealed.</summary>
    public string BuildEncryptedReport()
    {
        var (player, hero) = (BattleManager.PlayerState!, BattleUnitRegistry.PlayerStats);
        var report = new JsonObject
        {
            ["atk"] = JsonNode.Parse(Number(hero.GetAp())),
            ["hp"] = hero.GetMaxHp(),
            ["level"] = player.Level,
            ["equip"] = BattleManager.GetEquipment(),
            ["hit"] = new JsonObject { ["md5"] = PellackCrypto.MD5Encode($"{PlayerHitCount}"), ["aes"] = Seal($"{DamageTakenCount}") },
            ["exp"] = new JsonObject { ["103"] = Exp103Count, ["100"] = Exp100Count, ["101"] = Exp101Count, ["102"] = Exp102Count },
            ["learnskill"] = LearnedSkillCount,
        };
        return Seal(report.ToJsonString(Plain));
    }

    void CountDamageTaken(DamageSource source, float amount) => DamageTakenCount++;

    static string Seal(string text) => AesStringCipher.Encrypt(text, BuildSettings.ReportKey);

    /// <summary>Seven digits, or nine when it takes them to read the same number. A whole one, too, is written with a point.</summary>
    internal static string Number(float value)
    {
        var text = value.ToString("G7", CultureInfo.InvariantCulture);
        if (float.Parse(text, CultureInfo.InvariantCulture) != value) text = value.ToString("G9", CultureInfo.InvariantCulture);
        return text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0";
    }
}
