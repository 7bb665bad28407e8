namespace Brimwold;

/// <summary>A place where something can be got, and the way there.</summary>
public sealed class JumpCellCtrl : Component
{
    public Text Describe = null!, BtnText = null!;
    public ButtonCtrl JumpBtn = null!;

    int _type;

    /// <summary>
    /// Nobody is led to a page of the main screen out of a battle, nor to challenges that have nothing of it left for him. Before they are open, it
    /// tells when they will be.
    /// </summary>
    public static bool IsInReach(int type, int itemId) => (!GameModules.IsInBattle || type is not (2 or 3 or 6)) &&
        (type != 6 || !SystemUnlockManager.Instance.IsFunctionOpen(FunctionId.Page_Challenge) || Challenge.CanBring(itemId));

    /// <param name="type">As the table of items numbers the places. One that nobody can be led to has no button.</param>
    /// <param name="onJump">Comes first.</param>
    public void Init(int type, Action? onJump)
    {
        _type = type;
        var (jump, needs) = Way(type);
        JumpBtn.Node.Active = jump != null;
        bool open = needs == FunctionId.None || SystemUnlockManager.Instance.IsFunctionOpen(needs);
        JumpBtn.onClick = () =>
        {
            if (open)
            {
                onJump?.Invoke();
                jump?.Invoke();
            }
            else QevGame.Event.PushEvent(EventType.Tips_ShowString, SystemUnlockManager.Instance.GetLockTip(needs));
        };
    }

    public void OnLanguageChange()
    {
        Describe.Value = MultiLanguageAssistant.GetLanguage($"PopMaterialNeededPanelCtrl_Jump_{_type}");
        BtnText.Value = MultiLanguageAssistant.GetLanguage("PopMaterialNeededPanel_JumpBtnText");
    }

    static (Action? Jump, FunctionId Needs) Way(int type) => type switch
    {
        1 => (QevGame.UI.OpenDiamondShop, FunctionId.Page_Shop),
        2 => (() => QevGame.Event.PushEvent(EventType.GotoShop, ShopSectionData.DiamondToCoin.Key), FunctionId.Page_Shop),
        3 => (() => QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eBattle), FunctionId.None),
        5 => (() => QevGame.UI.OpenUI(WindowID.PowerBuyPanel, new PowerBuyUICtrl.PowerBuyParam(PowerBuyState.eBuy)), FunctionId.None),
        6 => (() => QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eChallenge), FunctionId.Page_Challenge),
        _ => (null, FunctionId.None),
    };
}
