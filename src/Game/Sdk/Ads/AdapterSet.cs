namespace Brimwold;

/// <summary>The adapters of one kind of adverts, each built when it is first asked for.</summary>
sealed class AdapterSet
{
    const int MAX_ADAPTER_COUNT = 5;

    // Who asks before there is a configuration gets one that waits for it.
    readonly DummyAdapter[] _waiting = [.. Enumerable.Range(0, MAX_ADAPTER_COUNT).Select(static _ => new DummyAdapter())];
    readonly AdsAdapter?[] _adapters = new AdsAdapter?[MAX_ADAPTER_COUNT];
    internal Dictionary<char, BaseDriver> _drivers = [];
    AdsPlacement[]? _placements;

    public void Open(AdsPlacement[] placements, Dictionary<char, BaseDriver> drivers) => (_placements, _drivers) = (placements, drivers);

    /// <summary>Null when there can be none of this number.</summary>
    public AdsAdapter? Get(int id)
    {
        if (id is < 0 or >= MAX_ADAPTER_COUNT) return null;
        if (_adapters[id] is { } known) return known;
        if (_placements == null) return _waiting[id];
        if (id >= _placements.Length)
        {
            GLog.LogError("Ads == there is no adapter {0}", id);
            return _waiting[id];
        }
        string slots = _placements[id].slots;
        var adapter = new WrappedAdapter(new CombinedDriver(_drivers, slots == "" ? string.Join(',', _drivers.Keys) : slots));
        _waiting[id].SetAdapter(adapter);
        return _adapters[id] = adapter;
    }
}
