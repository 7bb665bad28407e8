using System.Globalization;

namespace Brimwold;

public sealed record GuideTriggerKindData(GuideTriggerKind Kind, string Args);

public sealed record GuideCompleteData(GuideCompleteKind GuideKind, string Argstr);

/// <param name="Agvs">All parts of the entry, its kind first.</param>
public sealed record GuideCondition(GuideConditionKind Kind, string[] Agvs)
{
    public bool GetInt(int index, out int value)
    {
        value = 0;
        return (uint)index < (uint)Agvs.Length && int.TryParse(Agvs[index], CultureInfo.InvariantCulture, out value);
    }
}

/// <param name="Args">All parts of the entry, its kind first.</param>
public sealed record GuideStyleData(GuideStyleKind StyleKind, string[] Args)
{
    /// <summary>Empty when there is none.</summary>
    public string GetArg(int index) => (uint)index < (uint)Args.Length ? Args[index] : "";

    /// <summary>0 when there is none, or no number.</summary>
    public float GetNumber(int index) => float.TryParse(GetArg(index), CultureInfo.InvariantCulture, out float value) ? value : 0;
}

/// <summary>One step of the guide: what the player is shown, when, and what he is to do.</summary>
public sealed class GuideData
{
    public int ID { get; private init; }
    public int Group { get; private init; }
    public List<GuideTriggerKindData> TriggerKind { get; } = [];
    public List<GuideCondition> ConditionList { get; } = [];

    /// <summary>One of them is enough.</summary>
    public List<GuideCompleteData> CompleteList { get; } = [];
    public List<GuideStyleData> Styles { get; } = [];

    /// <summary>Only the first one counts.</summary>
    public string[] GuideAction { get; private init; } = [];
    public string GuideTargetName { get; private init; } = "";

    /// <summary>Another group may take its place.</summary>
    public bool IfCanBreak { get; private init; }

    /// <summary>The group is done with this step.</summary>
    public bool IsMarkGroupOver { get; private init; }

    /// <summary>Of the groups that wait for the same, the lowest begins.</summary>
    public int SortWeight { get; private init; }

    /// <summary>Nothing but the target can be touched.</summary>
    public bool GuideFullScreen { get; private init; }

    /// <summary>The lists around the target stand still.</summary>
    public bool AutoLockScroll { get; private init; }
    public int DelayMSec { get; private init; }

    /// <summary>Where it lies among the windows; -1 means in that of its target.</summary>
    public int SettedViewOrder { get; private init; } = -1;

    /// <summary>The mission that must have been passed; 0 for none.</summary>
    public int NeedPVELevelID
    {
        get
        {
            if (ConditionList.Find(condition => condition.Kind == GuideConditionKind.CompletePVELevel) is not { } needed) return 0;
            if (!needed.GetInt(1, out int level)) GLog.LogError("[新手引导]配表错误，错误的条件：{0}", ID);
            return level;
        }
    }

    /// <returns>Null for a row that nothing can start, or that cannot be read.</returns>
    public static GuideData? Create(guideRow row)
    {
        var step = new GuideData
        {
            ID = row.id, Group = row.guideGroup, GuideAction = row.guideAction, GuideTargetName = row.guideTarget,
            IfCanBreak = row.canBreak == 1, IsMarkGroupOver = row.groupOver == 1, GuideFullScreen = row.isLockScreen == 1, AutoLockScroll = row.autoLockScroll == 1,
            SortWeight = row.weight, DelayMSec = row.showDelay, SettedViewOrder = row.additional,
        };
        foreach (var entry in Entries(row.guideStyles)) step.Styles.Add(new(Read(entry, out GuideStyleKind kind) ? kind : GuideStyleKind.None, entry));
        foreach (var entry in Entries(row.guideTrigger))
        {
            if (!Read(entry, out GuideTriggerKind kind)) return Refuse(row, entry);
            step.TriggerKind.Add(new(kind, Argument(entry)));
        }
        foreach (var entry in Entries(row.guideCondition))
        {
            if (!Read(entry, out GuideConditionKind kind)) return Refuse(row, entry);
            step.ConditionList.Add(new(kind, entry));
        }
        foreach (var entry in Entries(row.guideComplete))
            if (Read(entry, out GuideCompleteKind kind)) step.CompleteList.Add(new(kind, Argument(entry)));
        if (step.CompleteList.Count == 0) step.CompleteList.Add(new(GuideCompleteKind.ButtonClick, ""));
        return step.TriggerKind.Count == 0 ? null : step;
    }

    public static int GroupInSort(GuideData x, GuideData y) => x.ID.CompareTo(y.ID);

    static IEnumerable<string[]> Entries(string[] cell) => cell.Where(static entry => entry != "").Select(static entry => entry.Split(':'));
    static string Argument(string[] entry) => entry.Length > 1 ? entry[1] : "";

    static bool Read<T>(string[] entry, out T kind) where T : struct, Enum
    {
        bool isNumber = int.TryParse(entry[0], CultureInfo.InvariantCulture, out int number);
        kind = (T)Enum.ToObject(typeof(T), number);
        return isNumber;
    }

    static GuideData? Refuse(guideRow row, string[] entry)
    {
        GLog.LogError("guide {0}: {1} is no kind", row.id, entry[0]);
        return null;
    }
}
