using Proto.Common;

namespace Brimwold.Balance;

/// <summary>What a player who has paid nothing wears when he comes to a chapter: the first five within his first hour, then on the day on which it falls.</summary>
/// <param name="Worn">Quality and level of each piece from the weapon to the shoes, "-" for none.</param>
sealed record Hero(string Worn, int Talents, int BigTalents)
{
    const int FirstTalent = 1000, FirstBigTalent = 2000, Blue = 3;

    /// <summary>Everybody begins with it.</summary>
    const int Scattergun = 3010401;

    /// <summary>One of so many pieces is a rare one, from blue on.</summary>
    const int Rare = 5;

    static readonly Hero[] All =
    [
        new("1:1", 0, 0),
        new("3:3 2:3 - - 1:2", 0, 0),
        new("3:4 2:3 1:2 - 1:2 1:2", 7, 1),
        new("3:7 2:6 2:5 3:5 2:4 2:2", 16, 2),
        new("3:8 2:7 3:6 3:6 3:5 2:3", 20, 3),
        new("4:12 4:9 3:8 3:8 4:8 3:7", 30, 5),
        new("4:17 4:13 4:12 4:12 4:13 4:12", 44, 7),
        new("5:22 5:17 5:15 4:15 5:15 4:15", 56, 8),
        new("6:26 5:21 5:19 5:19 5:20 5:19", 68, 10),
        new("6:30 6:24 6:22 6:23 6:23 6:22", 78, 11),
        new("7:33 7:27 6:26 6:27 6:27 6:26", 90, 12),
        new("7:38 7:32 7:30 7:31 7:30 7:31", 105, 14),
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
