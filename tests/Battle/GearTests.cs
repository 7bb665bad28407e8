/*
 * Compares what the texts of the equipment table say with what the pieces do in a running battle.
 * Rows that promise and do the same are grouped, Promises puts together the lines a piece shows at
 * its quality, and Wear is called before each line is tried. Number splits a line into its figures
 * and a sentence with # in their place, and Holds judges that pair. Failures are gathered in a
 * list and asserted at the end, so that one run names them all.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brimwold.Game.Tests;

/// <summary>Reads what each piece of equipment promises, and sees in a battle whether it is true.</summary>
[Collection("Game")]
public sealed partial class GearTests : BattleTest
{
    const int FirstGear = 15000, LastGear = 16000, Dreamcatcher = 3030104;

    static List<EquipCfgRow> Equipment => CsvAssistant.GetEquipCfgCsv().GetTable();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Every_line_on_a_piece_of_equipment_is_true(int part)
    {
        List<string> lies = [];
        // Most qualities only bring higher numbers: pieces that promise and hold the same are tried once.
        foreach (var alike in Equipment.Where(row => row.part == part).GroupBy(row => (row.id / 100, Doings(row), string.Join('\n', Promises(row)))))
        {
            // Integer division drops the last two digits of the id: 12301 and 12305 would both
            // give 123. With equal doings and promises besides, the first row can stand for the
            // rest of its group.
            var row = alike.First();
            var promises = Promises(row);
            if (promises.Count == 0 && Doings(row) != "") lies.Add($"{row.name} {row.quality} keeps quiet about {Doings(row)}");
            foreach (string line in promises)
            {
                Wear(row.id);
                // The invariant culture reads 2.5 alike on a machine that writes a decimal comma.
                // "Heals 4% in 2.5 seconds" gives [4, 2.5] and the sentence "Heals #% in #
                // seconds"; a minus sign would stay in the sentence.
                float[] numbers = [.. Number().Matches(line).Select(match => float.Parse(match.Value, CultureInfo.InvariantCulture))];
                if (!Holds(Number().Replace(line, "#"), numbers, row.id)) lies.Add($"{row.name} {row.quality}: {line}");
            }
        }
        Assert.True(lies.Count == 0, string.Join('\n', lies));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The weapon side is not made distinct, so a doubled ID fails just as a weapon without a piece
    /// does. Both bounds are exclusive.
    /// </summary>
    [Fact]
    public void All_gear_belongs_to_a_piece_that_can_be_worn() =>
        Assert.Equal(CsvAssistant.GetWeaponCsv().GetTable().Select(row => row.ID).Where(id => id is > FirstGear and < LastGear).Order(),
            Equipment.Where(row => row.part is >= 1 and <= 6).SelectMany(row => row.weapon_id).Distinct().Order());

    [Fact]
    public void The_dreamcatcher_makes_every_supply_half_as_strong_again()
    {
        List<string> wrong = [];
        foreach (var (supply, stat, strong) in new[]
        {
            (11015, Stat.ApRate, 1.6f), (11025, Stat.MaxHpRate, 1.75f), (11035, Stat.EntityMoveSpeedRate, 1.45f), (11045, Stat.CdTimeRate, .75f * .875f),
            (11055, Stat.CollectRangeRate, 4), (11065, Stat.BulletShapeRate, 1.6f), (11075, Stat.HpAutoRecoverPercent, 4.5f), (11085, Stat.ApReducePercentOutGame, .45f),
            (11095, Stat.BulletSpeedRate, 1.75f), (11105, Stat.BulletLifeTimeRate, 1.75f), (11115, Stat.ExpRate, 1.45f), (11125, Stat.AllRecoverUp, 2.125f),
            (11135, Stat.GoldPlusRate, 1.75f),
        })
        {
            Wear(Dreamcatcher);
            BattleManager.LearnSkill(supply);
            float value = AttributeSet.Create().AddDynamicModifiers().GetStat(stat);
            if (!Near(strong, value)) wrong.Add($"{supply}: {value} instead of {strong}");
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        Assert.Empty(Errors);
    }

    /// <summary>What opens with the qualities up to its own. "Heals 4% instead." changes the number in the first line.</summary>
    static List<string> Promises(EquipCfgRow row)
    {
        List<string> lines = [];
        foreach (var lower in Equipment.Where(other => other.id / 100 == row.id / 100 && other.quality <= row.quality && other.QualityId > 0))
        {
            string line = CsvAssistant.GetLanguageCsv().GetRowByKey(lower.QualityId)!.EN;
            if (!line.Contains("instead")) lines.Add(line);
            else
            {
                var value = Value().Match(line);
                // The lookahead finds the first number with the same unit and leaves the unit
                // standing: "Heals 2% every 5 seconds" and "Heals 4% instead." make "Heals 4%
                // every 5 seconds". It needs an earlier line, as lines[0] throws on an empty list.
                lines[0] = new Regex($@"[\d.]+(?={value.Groups[1].Value})").Replace(lines[0], value.Value[..^value.Groups[1].Length], 1);
            }
        }
        return lines;
    }

    /// <summary>
    /// The result is empty when a piece has no plus values, effects or weapons. An empty plus_value
    /// is skipped because its JSON would still not be an empty string.
    /// </summary>
    static string Doings(EquipCfgRow row) =>
        $"{(row.plus_value.Count > 0 ? row.plus_value.ToJsonString() : "")}{string.Concat(row.Uniq_value.Select(effect => effect.ToJsonString()))}{string.Join(',', row.weapon_id)}";

    [GeneratedRegex(@"\d+(\.\d+)?")]
    private static partial Regex Number();

    [GeneratedRegex(@"[\d.]+(%| seconds)")]
    private static partial Regex Value();
}
