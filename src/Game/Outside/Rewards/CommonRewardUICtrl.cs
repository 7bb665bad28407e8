using Brimwold.UI;

namespace Brimwold;

/// <summary>
/// Shows what the player has got, as <see cref="CommonRewardData"/> tells. The counters show what he had before; when he closes the window
/// the currencies fly there.
/// </summary>
public sealed class CommonRewardUICtrl : UIBase
{
    const float CellPause = .1f, ShakeTime = .6f;

    /// <summary>What is left of the rays, and of their size, for so few kinds of things and no equipment: one key is no feast.</summary>
    const float QuietRays = .5f, QuietSize = .6f;
    const int FewKinds = 2;

    public RewardItemCtrl rewardOne = null!;
    public Node rewardRoot = null!;
    public ScrollView rewardScroll = null!;
    public TapToCloseCtrl m_closeCtrl = null!;
    public Text RewardsTitle = null!;

    /// <summary>The chest, and what is seen once its lid is off.</summary>
    public Rig Trunk = null!;
    public Node Opened = null!;
    public Group Feast = null!;

    CommonRewardData _data = new([]);
    List<DropItemData> _rewards = [];

    /// <summary>Rewards may come faster than the player looks at them.</summary>
    public override bool TakesNext => true;

    public override void OnInit() => m_closeCtrl.OnClose = CloseSelf;

    public override void OnShow()
    {
        _data = (CommonRewardData)TransferData!;
        _rewards = GameUtils.Item.Merge(_data.rewards);
        if (!_data.noCurrencyFly) GameUtils.Item.RollbackCurrency(_rewards);
        bool isSmall = _data.trunk == null && _rewards.Count <= FewKinds && !_rewards.Exists(static reward => EquipItemDataUtils.IsEquip(reward.DropId));
        Feast.Alpha = isSmall ? QuietRays : 1;
        Feast.Node.LocalScale = new(isSmall ? QuietSize : 1);
        m_closeCtrl.Show(false);
        Trunk.Node.Active = _data.trunk != null;
        StartRoutine(PlayAddReward());
    }

    public override void OnLanguageChange() => RewardsTitle.Value = _data.titleType switch
    {
        CommonRewardTitleType.eItemBack => MultiLanguageAssistant.GetLanguage("RewardTitle_eItemBack"),
        CommonRewardTitleType.eGooglePoint => MultiLanguageAssistant.GetLanguage("RewardTitle_eGooglePoint"),
        CommonRewardTitleType.eTower => MultiLanguageAssistant.GetLanguage("Tower_First_Reward", _data.titleArg),
        _ => MultiLanguageAssistant.GetLanguage("RewardTitle_eCommon"),
    };

    public override void OnClose()
    {
        if (!_data.noCurrencyFly) GameUtils.Item.Fly(_rewards);
        _data.onClose?.Invoke();
    }

    IEnumerator<Wait> OpenTrunk(string skin)
    {
        Opened.Active = false;
        Trunk.Skin = skin;
        Trunk.Play("Open", false);
        Trunk.Queue("Idle", true);
        yield return Wait.RealSeconds(ShakeTime);
        QevGame.Sound?.PlayUI(Const.Sound.ChapterBoxOpen, 1);
        Opened.Active = true;
    }

    IEnumerator<Wait> PlayAddReward()
    {
        if (_data.trunk is { } skin) yield return Wait.For(StartRoutine(OpenTrunk(skin)));
        // Portraits are shown where they are chosen.
        var shown = _rewards.FindAll(reward => !ItemIdUtils.IsPortraitId(reward.DropId));
        float count = 0;
        for (var cells = RewardCells.Show(rewardOne, rewardRoot, shown, CellPause, _data.trunk == null ? null : Trunk.PlaceOf("flash")); cells.MoveNext();)
        {
            // So the newest cell is always in view.
            rewardScroll.Position = new(0, 1 - ++count / shown.Count);
            // Where there is nothing to scroll, a tap on the cells closes the window too.
            rewardScroll.Enabled = rewardRoot.Box!.Height > rewardScroll.Node.Box!.Height;
            // What jumps out of the chest comes from below.
            rewardScroll.Node.Box.Clips = rewardScroll.Enabled;
            yield return cells.Current;
        }
        m_closeCtrl.Show(true);
    }
}
