namespace Brimwold;

/// <summary>Counts events of an account by name. A "{0}" in the name stands for the day, so that each day counts anew.</summary>
public sealed class UserGachaData : JsonRecord<UserGachaData>
{
    public List<UserDataEntry> gachaCount { get; set; } = [];

    public void Refresh() => gachaCount.Clear();
}
