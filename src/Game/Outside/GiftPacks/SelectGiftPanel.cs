/*
 * Lays out the items of one gift and, if onSelected was given, lets the player take one. OnShow
 * finds the row by giftId, InitRewards copies the patterns for its items, and a tap opens the
 * detail window, whose confirmation comes back to ConfirmItem. A choice calls onSelected and the
 * close buttons call onClose, which is why ConfirmItem uses CloseSelf and not OnClickClose.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Shows what is in a gift. A tap describes the piece, and there the player can take it.</summary>
public sealed class SelectGiftPanel : UIBase
{
    const int itemsPerLine = 5;

    public Text TitleText = null!, ContentText = null!;

    /// <summary>Why he can only look.</summary>
    public Text MissingText = null!;
    public ButtonCtrl CloseBtn = null!, Button_Mask = null!;

    /// <summary>The lines, and the patterns of a line and of what stands in it.</summary>
    public Node RewardRoot = null!, RewardLine = null!;
    public RewardItemCtrl RewardOne = null!;

    SelectGiftParam? _param;

    public override void OnInit() => CloseBtn.onClick = Button_Mask.onClick = OnClickClose;

    public override void OnShow()
    {
        _param = TransferData as SelectGiftParam;
        if (_param != null && CsvAssistant.GetSelectGiftCsv().GetRowByKey(_param.giftId) is { } row) InitRewards(row);
        else GLog.LogError("There is no gift to choose from: {0}.", TransferData);
    }

    public override void OnLanguageChange()
    {
        TitleText.Value = MultiLanguageAssistant.GetLanguage("SelectGift_Title");
        ContentText.Value = MultiLanguageAssistant.GetLanguage("SelectGift_Desc", 1);
        // Without a parameter the comparison is false, and the text stays hidden.
        MissingText.Node.Active = _param?.missing > 0;
        MissingText.Value = MultiLanguageAssistant.GetLanguage("SelectGift_Missing", _param?.missing);
    }

    void InitRewards(SelectGiftRow row)
    {
        int index = 0;
        // Twelve items give lines of 5, 5 and 2.
        foreach (var items in row.reward.Chunk(itemsPerLine))
        {
            var line = RewardLine.Copy(RewardRoot);
            line.Active = true;
            foreach (var item in items)
            {
                // Counted before the check below, so that a skipped item still uses up its place:
                // if the one at 1 yields no reward, the next still reports 2, its place in
                // row.reward. The local copy also gives each tap its own number, where index would
                // have run on to the end.
                int place = index++;
                if (GameUtils.Item.ToDropItemData(item) is not { } reward) continue;
                var cell = RewardOne.Node.Copy(line).Get<RewardItemCtrl>()!;
                cell.Node.Active = true;
                cell.SetData(reward);
                cell.OnClickAction = (_, _) => OpenItemDetail(reward.DropId, place);
            }
        }
    }

    void OpenItemDetail(int equipId, int index)
    {
        var detail = new ShopEquipDetailData(equipId);
        // Without a listener, Mode and OnConfirm stay as the constructor left them.
        if (_param?.onSelected != null) (detail.Mode, detail.OnConfirm) = (ShopEquipDetailMode.Select, () => ConfirmItem(index));
        QevGame.UI.OpenUI(WindowID.ShopEquipDetailPanel, detail);
    }

    void ConfirmItem(int index)
    {
        _param?.onSelected?.Invoke(index);
        CloseSelf();
    }

    void OnClickClose()
    {
        _param?.onClose?.Invoke();
        CloseSelf();
    }
}
