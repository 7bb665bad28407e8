using System.Diagnostics.CodeAnalysis;

namespace Brimwold;

/// <summary>Offers that open when the player reaches something, and close again soon.</summary>
public sealed class LimitGiftManager : CInstance<LimitGiftManager>
{
    /// <summary>In the order of the table: of several that could open, the first one does.</summary>
    readonly List<LimitGiftPack> _gifts = [.. CsvAssistant.GetLimitGiftPackCsv().GetTable().Select(CreateLimitItem).OfType<LimitGiftPack>()];

    /// <summary>Those that were open in this run.</summary>
    readonly HashSet<LimitGiftPack> _shown = [];

    /// <param name="arg">What the offers of that kind have to know.</param>
    public void OnTrigger(LimitGiftTrigger trigger, object arg)
    {
        foreach (var gift in _gifts)
            if (gift.Trigger == trigger) gift.UpdateCondition(arg);
    }

    /// <summary>Opens the next one, unless one of its kind was shown; false when there is none.</summary>
    public bool TryShowValidGift()
    {
        foreach (var gift in _gifts) gift.TakeBack();
        // Also one that an earlier run has opened.
        _shown.UnionWith(_gifts.Where(static gift => gift.IsRunning));
        // Whoever was torn out of a battle thinks of that first.
        if (_gifts.Find(gift => gift.WhyNot == null && !WasShown(gift.Trigger)) is not { } next || GameDataHub.Battle.CanResumeBattle) return false;
        GLog.Log("LimitGift == TryGetValid: Success: {0}", next.config.ID);
        next.Show();
        _shown.Add(next);
        return true;
    }

    /// <summary>The one of that kind that is open now.</summary>
    public bool TryGetShowing(LimitGiftTrigger trigger, [NotNullWhen(true)] out LimitGiftPack? gift)
    {
        gift = _gifts.Find(gift => gift.Trigger == trigger && gift.IsRunning);
        return gift != null;
    }

    /// <summary>The server has confirmed a purchase, maybe one of an earlier run.</summary>
    public void OnSold(int shopId) => _gifts.Find(gift => gift.Product?.ID == shopId)?.Finish();

    public void ResetAllData()
    {
        _shown.Clear();
        foreach (var gift in _gifts) gift.ResetGift();
    }

    /// <summary>For developers: why each of them is not open.</summary>
    public string GetDebugInfo() => string.Concat(_gifts.Select(gift => $"{gift.config.ID} {gift.WhyNot ?? "Valid"}\n"));

    /// <summary>In this run, and not bought: the next one of its kind comes with the next run.</summary>
    bool WasShown(LimitGiftTrigger trigger) => _shown.Any(gift => gift.Trigger == trigger && !gift.isFinished);

    static LimitGiftPack? CreateLimitItem(LimitGiftPackRow row) => (LimitGiftTrigger)row.TriggerType switch
    {
        LimitGiftTrigger.eBattleLose => new LimitGiftPackLose(row),
        LimitGiftTrigger.eUserLevel => new LimitGiftCounterHandler(row),
        LimitGiftTrigger.eLoginTotal => new LimitGiftPackA(row),
        // The others are sold elsewhere, if at all.
        _ => null,
    };
}
