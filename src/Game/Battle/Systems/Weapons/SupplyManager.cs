/*
 * Turns the params of a supply's row into dynamic modifiers of the player's stats. _items holds
 * the modifier keys under the supply's id, because those keys are what Forget needs to take the
 * modifiers away again.
 */
namespace Brimwold;

/// <summary>What the hero's supplies do for him.</summary>
public sealed class SupplyManager : MonoGlobalSingleton<SupplyManager>
{
    readonly Dictionary<int, List<int>> _items = [];

    public void AddSupply(int id)
    {
        if (_items.ContainsKey(id)) GLog.LogError("Already learn supply {0}, make sure it unique.", id);
        else Keep(id);
    }

    /// <summary>The next level takes the place of the last.</summary>
    public void ReplaceOrCreate(int oldId, int newId)
    {
        // Both must go before Keep, whose Add throws on an id that is still there; an id that is
        // not kept is passed over. The refresh in Keep then covers what was removed as well.
        Forget(oldId);
        Forget(newId);
        Keep(newId);
    }

    public void Clear()
    {
        foreach (int id in _items.Keys.ToArray()) Forget(id);
    }

    void Keep(int id)
    {
        List<int> keys = [];
        foreach (var (name, value) in CsvAssistant.GetSupplyCsv().GetRowByKey(id)?.Params ?? [])
            if (AttributeSet.TryGetStatId(name, out int stat)) keys.Add(BattleUnitRegistry.AddDynamicModifier(stat, value!.ToFloat()));
            else GLog.LogError($"Can't add supply param - Id: {id}, key: {name}, value: {value}");
        // A supply without a row is kept with an empty list, so it still counts as learnt.
        _items.Add(id, keys);
        BattleUnitRegistry.RefreshPlayerStats();
    }

    internal bool Forget(int id)
    {
        if (!_items.Remove(id, out var keys)) return false;
        foreach (int key in keys) BattleUnitRegistry.RemoveDynamicModifier(key);
        return true;
    }
}
