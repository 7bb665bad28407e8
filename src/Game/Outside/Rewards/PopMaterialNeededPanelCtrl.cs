/*
 * Shows one item that the player is short of, with a cell for each place in reach that gives it.
 * OnShow takes the data that the opener handed over, picks the item and builds the jump cells;
 * OnLanguageChange writes the words from what OnShow has stored, so it must run after it. A tap on
 * a jump cell closes the panel and then runs the opener's callback.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Tells what the player lacks, and where to get it.</summary>
public sealed class PopMaterialNeededPanelCtrl : UIBase
{
    /// <param name="items">Any of them would do.</param>
    /// <param name="onJump">The player goes there.</param>
    public sealed record MaterialNeededData(Action? onJump, int lackCount, DropItemData[] items);

    public Text Title = null!, MatDescribe = null!, ObtainText = null!;
    public RewardItemCtrl RewardItem = null!;
    public ButtonCtrl CloseBtn = null!, Button_Mask = null!;
    public JumpCellCtrl JumpCellModel = null!;
    public Node JumpCellParent = null!;

    readonly List<JumpCellCtrl> _cells = [];
    MaterialNeededData? _data;
    ItemRow? _item;

    public override void OnInit() => CloseBtn.onClick = Button_Mask.onClick = CloseSelf;

    public override void OnShow()
    {
        // The cells are copies made at the last showing; without this they would pile up beside
        // the new ones.
        foreach (var cell in _cells) cell.Node.DestroyNow();
        _cells.Clear();
        _item = null;
        _data = TransferData as MaterialNeededData;
        if (_data == null)
        {
            GLog.LogError("Show PopMaterialNeededPanel Fail,Do Not Get ItemData");
            return;
        }
        // Ids without a row in the table drop out, and the lowest ProriteLevel wins, the first one
        // on a tie: of levels 3, 1 and 2 the item with 1 is shown. If no row is left the result is
        // null.
        _item = _data.items.Select(item => CsvAssistant.GetItemCsv().GetRowByKey(item.DropId)).OfType<ItemRow>().MinBy(item => item.ProriteLevel);
        if (_item == null)
        {
            GLog.LogError("Show PopMaterialNeededPanel Fail,TableDatas's PrioriteLevel Unexpected");
            return;
        }
        // With a count of 0 the cell hides its number; how many are lacking is told in
        // MatDescribe.
        RewardItem.SetData(_item.id, 0);
        foreach (int type in _item.JumpType.Where(type => JumpCellCtrl.IsInReach(type, _item.id)))
        {
            var cell = JumpCellModel.Node.Copy(JumpCellParent).Get<JumpCellCtrl>()!;
            cell.Init(type, OnJumpClicked);
            cell.Node.Active = true;
            _cells.Add(cell);
        }
    }

    public override void OnLanguageChange()
    {
        // Stays null when OnShow gave up. Once it is set, _data is set too, which the last line
        // relies on.
        if (_item == null) return;
        foreach (var cell in _cells) cell.OnLanguageChange();
        Title.Value = MultiLanguageAssistant.GetLanguage("PopMaterialNeededTitle", ItemText.GetItemName(_item.id));
        ObtainText.Value = MultiLanguageAssistant.GetLanguage("PopMaterialNeededObtainText");
        MatDescribe.Value = MultiLanguageAssistant.GetLanguage($"PopMaterialNeeded_desc_{_item.id}", _data!.lackCount);
    }

    /// <summary>Before the jump itself.</summary>
    void OnJumpClicked()
    {
        CloseSelf();
        _data?.onJump?.Invoke();
    }
}
