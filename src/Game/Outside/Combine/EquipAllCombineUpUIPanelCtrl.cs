using Brimwold.UI;

namespace Brimwold;

/// <summary>Shows all that was merged at once: pieces tumble together, then each one that was made comes by itself, the best first.</summary>
public sealed class EquipAllCombineUpUIPanelCtrl : UIBase
{
    const int Columns = 4, RowsSeen = 3, RowHeight = 240, ColumnWidth = 230, Left = 30, Top = 20, PopCurve = 4, HighestTumbling = 3;
    const float CellPause = .1f, LongestShow = 4, PopTime = .2f, PopScale = 1.1f;

    public Text TitleText = null!;
    public Box EquipsIconParent = null!;

    /// <summary>The pattern of the cells.</summary>
    public RewardItemCtrl RewardOne = null!;

    /// <summary>What tumbles in: any pieces, none of them the player's.</summary>
    public List<EquipOneCtrl> m_combineShowList = [];
    public EquipCombineEffectCtrl m_effectCtrl = null!;
    public AnimatorListen m_listen = null!;
    public TapToCloseCtrl tapToCloseCtrl = null!;

    /// <summary>Below the list, which keeps what is dragged and lets through what is tapped.</summary>
    public ButtonCtrl Made = null!;

    EquipAllCombineUpParam? _merge;
    List<EquipItemData> _made = [];

    public override void OnInit()
    {
        _merge = TransferData as EquipAllCombineUpParam;
        if (_merge is not { Equips.Count: > 0 })
            GLog.LogError("EquipALlCombineUpUIPanelCtrl Error == \"DID NOT GET MESSAGE FROM THE PAGE WHERE DO OPEN THIS PANEL\"");
        _made = [.. (_merge?.Equips ?? []).OrderByDescending(item => item.GetQuality()).ThenByDescending(item => item.Level).ThenBy(item => item.GetPart()).ThenBy(item => item.EquipID)];
        tapToCloseCtrl.OnClose = CloseSelf;
        Made.onClick = () =>
        {
            if (tapToCloseCtrl.child.Active) CloseSelf();
        };
        m_listen.m_listen = OnAnimatorEvent;
    }

    public override void OnShow()
    {
        TitleText.Node.Parent!.Active = RewardOne.Node.Active = false;
        tapToCloseCtrl.Show(false);
        m_effectCtrl.OnShow();
        m_effectCtrl.SetQuality(_made is [var best, ..] ? best.GetQuality() : 1);
        var plain = CsvAssistant.GetEquipCfgCsv().GetTable().FindAll(row => row is { quality: <= HighestTumbling, rank: 0 });
        foreach (var cell in m_combineShowList) cell.Init(new(new EquipOneInfo { EquipID = plain[Rand.Int(0, plain.Count)].id }), false);
    }

    public override void OnLanguageChange() => TitleText.Value = MultiLanguageAssistant.GetLanguage("EquipCombine_Success");

    public override void OnClose() => _merge?.OnClose?.Invoke();

    void OnAnimatorEvent(Node node, string name)
    {
        if (name == "PlayEffect")
        {
            m_effectCtrl.ShowEffect(true);
            QevGame.Sound?.PlayUI(Const.Sound.Equip_Combine, 1);
        }
        else if (name == "ShowEquip") StartRoutine(ShowEquipItems());
    }

    IEnumerator<Wait> ShowEquipItems()
    {
        TitleText.Node.Parent!.Active = true;
        EquipsIconParent.Height = (_made.Count + Columns - 1) / Columns * RowHeight + Top;
        var (pop, view) = (CsvAssistant.GetCurve(PopCurve), EquipsIconParent.Node.Parent!.Get<ScrollView>()!);
        // Where there is nothing to scroll, nothing lies over what takes the tap that closes the window.
        Made.Enabled = view.Enabled = view.Reach.Y > 0;
        // Nobody wants to wait for a hundred of them one by one.
        float pause = Math.Min(CellPause, LongestShow / Math.Max(1, _made.Count));
        for (int i = 0; i < _made.Count; i++)
        {
            var (row, column) = Math.DivRem(i, Columns);
            var cell = RewardOne.Node.Copy(EquipsIconParent.Node).Get<RewardItemCtrl>()!;
            cell.SetData(_made[i].EquipID, 1);
            cell.Node.Box!.AnchoredPosition = new(Left + column * ColumnWidth, -Top - row * RowHeight);
            cell.Node.Active = true;
            cell.SetPlayToScale(PopScale);
            cell.PlayScaleAnim(pop, PopTime);
            QevGame.Sound?.PlayUI(Const.Sound.UICommon_RewardShow, 1);
            if (column == 0 && row >= RowsSeen) view.GlideTo(new(0, (row + 1 - RowsSeen) * RowHeight));
            yield return Wait.Seconds(pause);
        }
        tapToCloseCtrl.Show(true);
    }
}
