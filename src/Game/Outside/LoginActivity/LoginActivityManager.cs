using Proto.SuperEquip;

namespace Brimwold;

/// <summary>What the player is shown once after logging in.</summary>
public sealed class LoginActivityManager : SingleClass<LoginActivityManager>
{
    const string SuperEquip = "UI/LoginActivity/LoginActivity_TimeLimitSEquipUpBox";

    /// <summary>At most one for each id.</summary>
    public List<LoginActivityEntry> Entries { get; private set; } = [];

    /// <summary>The window was offered in this run.</summary>
    public bool IsShown { get; set; }

    public void Init() => (Entries, IsShown) = ([], false);
    public void Clear() => Entries.Clear();

    public List<LoginActivityEntry> Add(LoginActivityEntry entry)
    {
        if (!Entries.Exists(e => e.ActivityId == entry.ActivityId)) Entries.Add(entry);
        return Entries;
    }

    /// <summary>Only the first one counts, until it ends. An answer without any changes nothing.</summary>
    public void UpdateSuperEquipActivity(IReadOnlyList<SuperEquipDto> activities)
    {
        if (activities.Count == 0) return;
        Clear();
        var first = activities[0];
        if ((long)first.EndTimestamp > GameUtils.TimeMgr.FakeServeUTC) Add(new((int)first.ActivityId, first.StartTimestamp, first.EndTimestamp, SuperEquip));
    }
}
