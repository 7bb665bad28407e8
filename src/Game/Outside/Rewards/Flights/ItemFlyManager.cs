using System.Numerics;

namespace Brimwold;

/// <summary>
/// Lets gained currencies fly to their counters: each goes back to what it showed before, and counts up as the icons arrive. The player
/// has it all already.
/// </summary>
public sealed partial class ItemFlyManager : CInstance<ItemFlyManager>
{
    static readonly Dictionary<FlyCountType, int> MostIcons = new()
    {
        [FlyCountType.eSome] = 5, [FlyCountType.ePile] = 10, [FlyCountType.eHeap] = 15, [FlyCountType.eBag] = 20, [FlyCountType.eBucket] = 25, [FlyCountType.eCase] = 30,
    };

    /// <summary>All others do not fly.</summary>
    static readonly Dictionary<CurrencyType, Counter> Counters = new()
    {
        [CurrencyType.Diamond] = new("fly_diamond", EventType.Main_Currency_SetDiamond, GameUtils.UI.GetDiamondPosition, Currency.GetDiamond),
        [CurrencyType.Gold] = new("fly_coin", EventType.Main_Currency_SetGold, GameUtils.UI.GetCoinPosition, Currency.GetGold),
        [CurrencyType.Power] = new("fly_power", EventType.Main_Currency_SetVitality, () => GameUtils.UI.PowerPos, Currency.GetVitality),
        [CurrencyType.Exp] = new("fly_exp", EventType.Main_Currency_SetExp, GameUtils.UI.GetExpPosition, () => GameDataHub.User.Info.GetTotalExp()),
        [CurrencyType.SevenDayMedal] = new("fly_carnival_metal", EventType.CarnivalPanel_RefreshActiveBar, GameUtils.UI.GetSevenDayActivePos, () => CarnivalManager.Instance.ActivePoints),
    };

    LocalEngineObjctPool? _pool;

    /// <param name="startPos">In the world, like the target; null for the usual place.</param>
    /// <param name="targetPos">Null for the counter of the currency.</param>
    /// <param name="onEveryFinish">Comes with each icon: whether it is the last one, its number, how many there are, and what flies.</param>
    public void FlyItem(DropItemData item, Vector3? startPos, Vector3? targetPos, Action<bool, int, int, DropItemData>? onEveryFinish, FlyCountType countType)
    {
        if (MostIcons.TryGetValue(countType, out int maxIcons)) FlyItem(item, startPos, targetPos, onEveryFinish, maxIcons);
        else GLog.LogError("ItemFlyMgr  TryGetValue  {0}", countType);
    }

    /// <inheritdoc cref="FlyItem(DropItemData, Vector3?, Vector3?, Action{bool, int, int, DropItemData}?, FlyCountType)"/>
    public void FlyItem(DropItemData item, Vector3? startPos, Vector3? targetPos, Action<bool, int, int, DropItemData>? onEveryFinish, int maxIcons)
    {
        if (item.DropCount < 1 || !Counters.TryGetValue((CurrencyType)item.DropId, out var counter)) return;
        var request = new ItemFlyRequest(item, counter.Template, startPos ?? GameUtils.UI.CoinStartPosition, targetPos ?? counter.Place(),
            Math.Min(item.DropCount, maxIcons), counter.Amount, counter.EventId);
        if (GetPool(counter.Template) is { } pool) new ItemFlyUnit(request, pool, onEveryFinish).Fly();
    }

    public void FlyItems(List<DropItemData>? items, Vector3? startPos, Vector3? targetPos, FlyCountType countType)
    {
        foreach (var item in GameUtils.Item.Merge(items ?? [])) FlyItem(item, startPos, targetPos, null, countType);
    }

    /// <summary>With icons of that kind; null when their template is missing.</summary>
    LocalEngineObjctPool? GetPool(string template)
    {
        if (!_pool.Alive()) _pool = LocalEngineObjctPool.Create(QevGame.Node.GetCoinFlyRoot());
        if (_pool.IsHavePool(template)) return _pool;
        if (UIResourceCreator.CreateFromTemplate($"UI/Common/{template}", _pool.Node) is not { } pattern) return null;
        _pool.CreateCache(template, pattern);
        return _pool;
    }

    /// <param name="Amount">What the player has.</param>
    sealed record Counter(string Template, int EventId, Func<Vector3> Place, Func<int> Amount);
}
