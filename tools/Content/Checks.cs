using Brimwold.Engine;

namespace Brimwold.Content;

/// <summary>Everything that can be wrong with the content: one pass for each rule.</summary>
public static class Checks
{
    /// <summary>They run in this order, each on the engine started without a picture: what they ask comes from <see cref="Assets"/>.</summary>
    static readonly Func<IEnumerable<Problem>>[] Passes =
    [
        PictureChecks.Draw,
        FigureChecks.Figures, FigureChecks.Series, FigureChecks.Templates,
        TemplateChecks.Names, TemplateChecks.Room,
        SoundChecks.Play,
        TableChecks.Form,
    ];

    /// <summary>What the game takes for granted of its tables, once they can be loaded.</summary>
    static readonly Func<IEnumerable<Problem>>[] TablePasses =
    [
        TableChecks.Rules,
        MissionChecks.EndOfChapters, MissionChecks.Pictures, MissionChecks.Walls, MissionChecks.Times, MissionChecks.ItemBoxes, MissionChecks.Rings, MissionChecks.LastShots, MissionChecks.Leftovers, MissionChecks.Stragglers, MissionChecks.Boxes, MissionChecks.BoxTimes, MissionChecks.Challenges,
        MonsterChecks.Movement, MonsterChecks.Behaviours, MonsterChecks.Arenas, MonsterChecks.OwnWeapons, MonsterChecks.Figures, MonsterChecks.Muzzles,
        WeaponChecks.Ids, WeaponChecks.Groups, WeaponChecks.Levels, WeaponChecks.Evolution, WeaponChecks.Targets, WeaponChecks.Shots, WeaponChecks.Sounds, WeaponChecks.Pictures, WeaponChecks.Behaviours, WeaponChecks.Carried,
        CardChecks.Percentages, CardChecks.Languages, CardChecks.Sizes,
        LootChecks.Attributes, LootChecks.Drops, LootChecks.Finds, LootChecks.PickUps, LootChecks.RandomGifts,
        EquipmentChecks.Items, EquipmentChecks.Ids, EquipmentChecks.Ranks, EquipmentChecks.Attributes, EquipmentChecks.Costs, EquipmentChecks.Looks, EquipmentChecks.Talents,
        ShopChecks.Prices, ShopChecks.Known, ShopChecks.Offers, ShopChecks.DailyPrices, ShopChecks.Odds, WorthChecks.Badges,
        EventChecks.Tasks, EventChecks.Boxes, EventChecks.Adverts,
        WindowChecks.Names, WindowChecks.Queue, WindowChecks.Hints, WindowChecks.Groups, WindowChecks.Entries,
        TextChecks.Form, TextChecks.Room, TextChecks.Gaps, TextChecks.Templates, TextChecks.Families, TextChecks.Names,
        UseChecks.Names,
    ];

    public static List<Problem> Run(IFileSource content) => Run(content, Passes);

    /// <summary>Looks at the tables alone.</summary>
    internal static List<Problem> RunTables(IFileSource content) => Run(content, [TableChecks.Form]);

    static List<Problem> Run(IFileSource content, Func<IEnumerable<Problem>>[] passes)
    {
        App.Start(new AppOptions { Content = content });
        try
        {
            var found = passes.SelectMany(pass => pass()).ToList();
            if (!CsvAssistant.IsLoaded) return found;
            foreach (var pass in TablePasses)
                try { found.AddRange(pass()); }
                // It stumbles over a mistake that another one has told.
                catch (Exception) when (found.Count > 0) { }
            return found;
        }
        finally { App.Stop(); }
    }
}
