using System.Numerics;

namespace Brimwold;

/// <summary>A part of the game that opens to the player at some time.</summary>
/// <param name="Id">Its row in the table of functions tells when, its name, and its sign.</param>
/// <param name="Tab">Of the main screen; it opens with the feature. Others have a button there, whose page calls <see cref="Features.SetPlace"/>.</param>
/// <param name="IsSwitchedOn">The makers of the game can switch it off from afar.</param>
/// <param name="ForgetAccount">Called when somebody else logs in.</param>
sealed record Feature(FunctionId Id, MainPageType? Tab = null, Func<bool>? IsSwitchedOn = null, Action? ForgetAccount = null);

/// <summary>Features with more to them than their row.</summary>
static class Features
{
    public static IReadOnlyList<Feature> All { get; } =
    [
        new(FunctionId.Page_Talent, MainPageType.eTalent),
        new(FunctionId.Page_Equip, MainPageType.eEquip, ForgetAccount: static () => EquipManager.Instance.ClearWearInfo()),
        new(FunctionId.Page_Shop, MainPageType.eShop, ForgetAccount: static () => ShopDataManager.Instance.ForgetAccount()),
        new(FunctionId.Page_Challenge, MainPageType.eChallenge),
        new(FunctionId.DailyMission, IsSwitchedOn: QuarnCloudConfigManager.IsDailyMissionEnabled),
        new(FunctionId.LevelInvest, ForgetAccount: static () => LevelInvestManager.Instance.ForgetAccount()),
        new(FunctionId.PackPush, ForgetAccount: static () =>
        {
            LimitGiftManager.Instance.ResetAllData();
            PiggyBankManager.Instance.ResetAllData();
        }),
        new(FunctionId.Carnival7Days, ForgetAccount: static () => CarnivalManager.Instance.SetSevenDayData(null)),
        new(FunctionId.DailyPurchase, IsSwitchedOn: QuarnCloudConfigManager.IsMonthGiftEnabled, ForgetAccount: static () => MonthGiftPackManager.Instance.UpdateServerData(null)),
        new(FunctionId.FirstPayReward, ForgetAccount: static () => FirstPayRewardManager.Instance.ForgetAccount()),
    ];

    static readonly Dictionary<FunctionId, Feature> ById = All.ToDictionary(feature => feature.Id);

    public static Feature? Of(FunctionId id) => ById.GetValueOrDefault(id);

    public static Feature? Locking(MainPageType tab) => All.FirstOrDefault(feature => feature.Tab == tab);

    /// <summary>The button that leads to it: its sign flies there when it is announced.</summary>
    public static void SetPlace(FunctionId id, Node button) => Places.Instance.Buttons[id] = (button, button.Position);

    /// <summary>Where its button stands, or stood when it was last told, if it is gone.</summary>
    public static Vector3 PlaceOf(FunctionId id)
    {
        var (button, last) = Places.Instance.Buttons.GetValueOrDefault(id);
        return button.Alive() ? button.Position : last;
    }

    sealed class Places : CInstance<Places>
    {
        public readonly Dictionary<FunctionId, (Node? Button, Vector3 Last)> Buttons = [];
    }
}
