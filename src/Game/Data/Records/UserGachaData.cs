namespace Brimwold;

/// <summary>Counts events of an account by name. A "{0}" in the name stands for the day, so that each day counts anew.</summary>
public sealed class UserGachaData : JsonRecord<UserGachaData>
{
    public List<UserDataEntry> gachaCount { get; set; } = [];

    /// <summary>Nothing without a name.</summary>
    public void Add(string? name, int value)
    {
        if (string.IsNullOrEmpty(name)) return;
        if (Find(name) is { } entry) entry.value += value;
        else gachaCount.Add(new() { name = OfToday(name), value = value });
    }

    public int Get(string? name) => string.IsNullOrEmpty(name) ? 0 : Find(name)?.value ?? 0;

    public void Refresh() => gachaCount.Clear();

    UserDataEntry? Find(string name) => gachaCount.Find(entry => entry.name == OfToday(name));

    static string OfToday(string name) => Utils.FormatString(name, Time.Clock.GetLocalNow().DayOfYear);
}
