using Proto.Common;

namespace Brimwold.Balance;

/// <summary>What a player who has paid nothing wears when a chapter is due: the first five within his first hour, the others on <see cref="Evenings"/> of his month.</summary>
/// <param name="Worn">Quality and level of each piece from the weapon to the shoes, "-" for none.</param>
sealed record Hero(string Worn, int Talents, int BigTalents)
{
    const int FirstTalent = 1000, FirstBigTalent = 2000, Blue = 3;

    /// <summary>Everybody begins with it.</summary>
    const int Scattergun = 3010401;

    /// <summary>One of so many pieces is a rare one, from blue on.</summary>
    const int Rare = 5;

    /// <summary>When chapter 6 and those after it are due. Whoever tries sooner passes the late ones some days before, at the second to fourth attempt.</summary>
    public static readonly int[] Evenings = [3, 6, 10, 14, 20, 24, 30];

    static readonly Hero[] All =
    [
        new("1:1", 0, 0),
        new("3:3 2:3 - - 1:2", 0, 0),
        new("3:4 2:3 1:2 - 1:2 1:2", 7, 1),
        new("3:7 2:6 2:5 3:5 2:4 2:2", 16, 2),
        new("3:8 2:7 3:6 3:6 3:5 2:3", 20, 3),
        new("4:12 4:9 3:8 3:8 4:8 3:7", 30, 5),
        new("4:17 4:13 4:12 4:12 4:13 4:12", 44, 7),
        new("5:25 5:19 5:18 4:17 5:18 4:17", 62, 9),
        new("6:29 5:24 5:22 5:22 5:22 5:22", 75, 11),
        new("6:32 6:26 6:24 6:25 6:25 6:25", 85, 12),
        new("7:35 7:28 6:28 6:28 6:28 6:28", 96, 13),
        new("7:40 7:35 7:32 7:32 7:32 7:32", 111, 14),
    ];

    public static Hero Of(int chapter) => All[Math.Clamp(chapter, 1, All.Length) - 1];

    /// <summary>Each seed puts on other pieces, and with them another weapon.</summary>
    public void Dress(int seed)
    {
        var chance = new Random(seed);
        List<EquipmentDto> worn = [];
        foreach (var (part, piece) in EquipManager.WearPosParts.Values.Zip(Worn.Split(' ')))
        {
            if (piece.Split(':') is not [var quality, var level]) continue;
            int rank = chance.Next(Rare) == 0 && int.Parse(quality) >= Blue ? 1 : 0;
            var pieces = CsvAssistant.GetEquipCfgCsv().GetTable().FindAll(row => row.part == part && row.quality == int.Parse(quality) && row.rank == rank);
            int id = pieces.Exists(static row => row.id == Scattergun) ? Scattergun : pieces[chance.Next(pieces.Count)].id;
            worn.Add(new() { RowId = (ulong)part, EquipId = (uint)id, Level = uint.Parse(level) });
        }
        EquipManager.Instance.OnLoginEquipUpdate(worn);
        EquipManager.Instance.OnLoginWearUpdate([.. EquipManager.WearPosParts.Values.Select(part => worn.Exists(piece => piece.RowId == (ulong)part) ? (ulong)part : 0)]);
        TalentRules.OnLoginUpdate(new() { TalentOrdinary = (uint)(FirstTalent + Talents), TalentAdvanced = (uint)(FirstBigTalent + BigTalents) });
    }
}
