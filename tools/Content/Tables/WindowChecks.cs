using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What windows, functions and the guide take for granted.</summary>
static class WindowChecks
{
    static readonly string[] Targets =
    [
        "MainUI_ButtonStart", "Main_Down_Button0", "Main_Down_Button1", "Main_Down_Button2", "Main_Down_Button3", "Main_Down_Button4", "UIMainEquipItem", "EquipInfoButtonWear",
        "DailyMissionUnlock", "DailyMissionGoldStartBtn", "MainUIOfflineButton", "OfflineEarningsButtonReceive", "CanUpTalentItem", "TalentInfoUnLockButton", "Shop_DiamondButton", "InGame_Joy", "MissionBoxButton", "MissionBoxButtonGet",
    ];

    static readonly string[] Events = ["OfflineEarningsUIOpen", "DailyMissionUIOpen", "ShowTalentInfo", "OpenMainUI", "OfflineEarningsFinish", "GameInMove"];

    static List<guideRow> Steps => CsvAssistant.GetguideCsv().GetTable();

    /// <summary>Rewards for a level come before what the level opens, offers come last.</summary>
    public static IEnumerable<Problem> Queue()
    {
        int[] news = [36, 35, 43, 85, 73], offers = [59, 65, 74, 78, 96, 98, 117, 160, 170];
        return
            from pair in news.Zip(news.Skip(1)).Concat(offers.Select(static offer => (First: 73, Second: offer)))
            where CsvAssistant.GetPanelUICsv().GetRowByKey(pair.First)?.PopWindowPriority >= CsvAssistant.GetPanelUICsv().GetRowByKey(pair.Second)?.PopWindowPriority
            select Wrong("PanelUI", pair.Second, "PopWindowPriority", $"must come after {pair.First}");
    }

    /// <summary>The guide and the templates know windows by their names.</summary>
    public static IEnumerable<Problem> Names()
    {
        foreach (var path in ContentFiles.Of("ui/Window", ".xml"))
            if (!IsWindow(Path.GetFileNameWithoutExtension(path))) yield return new(path, 0, 0, "this window has no row in PanelUI");
        foreach (var row in CsvAssistant.GetPanelUICsv().GetTable())
        {
            if (row.Name != $"{(WindowID)row.ID}") yield return Wrong("PanelUI", row.ID, "Name", $"WindowID calls it {(WindowID)row.ID}");
            else if (row.ResourceId == 0 && Assets.Load<Template>(UIManager.Templates + row.Name) == null) yield return Wrong("PanelUI", row.ID, "Name", $"there is no template {UIManager.Templates}{row.Name}");
        }
    }

    /// <summary>The hint of a locked function gets its arguments and its name, and no more.</summary>
    public static IEnumerable<Problem> Hints() =>
        from row in CsvAssistant.GetFunctionCfgCsv().GetTable()
        where CsvAssistant.GetLanguageCsv().GetRowByKey(row.lockLanguageId)!.EN.Contains($"{{{row.args.Length + 1}}}")
        select Wrong("FunctionCfg", row.id, "args", "are fewer than the hint shows");

    /// <summary>Groups go on from step to step and end with their last one.</summary>
    public static IEnumerable<Problem> Groups()
    {
        foreach (var group in Steps.GroupBy(row => row.guideGroup))
        {
            foreach (var (i, row) in group.Index())
            {
                if (!Targets.Contains(row.guideTarget)) yield return Wrong("guide", row.id, "guideTarget", $"there is no {row.guideTarget}");
                if (row.groupOver == 1 != (i == group.Count() - 1)) yield return Wrong("guide", row.id, "groupOver", "the last step ends the group, and no other");
                if (row.guideTrigger.Select(Cut).Any(trigger => trigger.Kind == 4 && (i == 0 || trigger.Argument != $"{group.ElementAt(i - 1).id}"))) yield return Wrong("guide", row.id, "guideTrigger", "is not the step before");
            }
        }
    }

    public static IEnumerable<Problem> Entries() =>
        from row in Steps
        from column in new (string Name, string[] Entries, Func<int, string, bool> Fits)[]
        {
            ("guideTrigger", row.guideTrigger, (kind, argument) => kind switch
            {
                1 or 2 => IsWindow(argument), 4 => CsvAssistant.GetguideCsv().GetRowByKey(argument) != null, 5 => IsGroup(argument), 51 => true, 99 => Events.Contains(argument), _ => false,
            }),
            ("guideCondition", row.guideCondition, (kind, argument) => kind switch
            {
                1 => IsGroup(argument), 41 => CsvAssistant.GetFunctionCfgCsv().GetRowByKey(argument) != null, 42 or 43 or 200 or 999 => true, _ => false,
            }),
            ("guideComplete", row.guideComplete, (kind, argument) => kind switch
            {
                1 or 2 or 3 or 51 => true, 11 or 12 => IsWindow(argument), 999 => Events.Contains(argument), _ => false,
            }),
            ("guideStyles", row.guideStyles, (kind, argument) => kind switch
            {
                4 or 7 => CsvAssistant.GetLanguageCsv().GetRowByKey(argument.Split(':')[0]) != null, 1 or 2 or 3 or 5 or 6 or 11 or 12 => true, _ => false,
            }),
        }
        from entry in column.Entries
        where !column.Fits(Cut(entry).Kind, Cut(entry).Argument)
        select Wrong("guide", row.id, column.Name, $"{entry} leads nowhere");

    static (int Kind, string Argument) Cut(string entry) => (int.TryParse(entry.Split(':')[0], out int kind) ? kind : 0, entry.Contains(':') ? entry[(entry.IndexOf(':') + 1)..] : "");
    static bool IsWindow(string name) => CsvAssistant.GetPanelUICsv().GetTable().Any(row => row.Name == name);
    static bool IsGroup(string id) => Steps.Any(row => $"{row.guideGroup}" == id);
}
