using Proto.Common;

namespace Brimwold.Balance;

/// <summary>What a player who has paid nothing wears on the days on which he plays a chapter.</summary>
/// <param name="Quality">Of all his equipment, 0 for none.</param>
/// <param name="Weapon">Its level.</param>
/// <param name="Others">The level of the other five pieces.</param>
sealed record Hero(int Quality, int Weapon, int Others, int Talents, int BigTalents)
{
    const int FirstTalent = 1000, FirstBigTalent = 2000, Blue = 3;

    /// <summary>One of so many pieces is a rare one, from blue on.</summary>
    const int Rare = 5;

    static readonly Hero[] All =
    [
        new(0, 0, 0, 0, 0), new(1, 3, 1, 8, 1), new(3, 6, 4, 22, 3), new(3, 9, 6, 30, 4), new(3, 12, 8, 40, 5), new(3, 15, 9, 48, 7),
        new(4, 17, 11, 54, 9), new(4, 20, 13, 66, 10), new(4, 22, 15, 77, 12), new(5, 25, 17, 85, 14), new(5, 27, 20, 96, 15), new(6, 32, 26, 112, 18),
    ];

    public static Hero Of(int chapter) => All[Math.Clamp(chapter, 1, All.Length) - 1];

    /// <summary>Each seed puts on other pieces, and with them another weapon.</summary>
    public void Dress(int seed)
    {
        var chance = new Random(seed);
        List<EquipmentDto> worn = [];
        foreach (int part in EquipManager.WearPosParts.Values)
        {
            int rank = chance.Next(Rare) == 0 && Quality >= Blue ? 1 : 0;
            var pieces = CsvAssistant.GetEquipCfgCsv().GetTable().FindAll(row => row.part == part && row.quality == Quality && row.rank == rank);
            if (pieces.Count == 0) continue;
            worn.Add(new() { RowId = (ulong)part, EquipId = (uint)pieces[chance.Next(pieces.Count)].id, Level = (uint)(worn.Count == 0 ? Weapon : Others) });
        }
        EquipManager.Instance.OnLoginEquipUpdate(worn);
        EquipManager.Instance.OnLoginWearUpdate([.. worn.Select(piece => piece.RowId)]);
        TalentRules.OnLoginUpdate(new() { TalentOrdinary = (uint)(FirstTalent + Talents), TalentAdvanced = (uint)(FirstBigTalent + BigTalents) });
    }
}
