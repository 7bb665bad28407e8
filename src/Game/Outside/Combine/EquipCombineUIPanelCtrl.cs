using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>Here the player raises the quality of his equipment: first he chooses the piece that is to rise, then what it uses up.</summary>
public sealed partial class EquipCombineUIPanelCtrl : UIBase
{
    const float FlightTime = .3f, Landed = 1.12f, GrowTime = .3f;

    public ButtonCtrl ButtonClose = null!, ButtonCombine = null!, ButtonCombineAll = null!, CombineRuleButton = null!;
    public Text TextGuide = null!, Text_MyCollections = null!, Text_Combine = null!, Text_CombineAll = null!;

    /// <summary>Says what to do while nothing is chosen.</summary>
    public Node GuideInfo = null!;

    /// <summary>Says which pieces the merge still takes.</summary>
    public Node FillInfo = null!;
    public EquipCombineParent CombineParent = null!;
    public EquipCombineUpCtrl CombineUpCtrl = null!;
    public EquipCombineSortCtrl SortCtrl = null!;
    public EquipCombineUIPageCtrl CombineUICtrl = null!;

    /// <summary>The copy of a chosen piece that flies to its place. Meanwhile nothing can be touched.</summary>
    public EquipCombineOneCtrl combineOne = null!;
    public Node MaskParent = null!;

    bool _isStale;

    static EquipManager Store => EquipManager.Instance;

    public override void OnInit()
    {
        ButtonClose.onClick = CloseSelf;
        CombineRuleButton.onClick = () => QevGame.UI.OpenUI(WindowID.EquipCombineRuleUIPanel);
        ButtonCombine.onClick = OnCombineButton;
        ButtonCombineAll.onClick = OnCombineAllClick;
        ButtonCombineAll.onDisable = OnCombineAllDisabled;
        SortCtrl.Changed += () => Refresh(fromTop: true);
        CombineParent.OnCombineDown = OnSlotReleased;
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceiver(EventType.EquipUI_Refresh, OnStoreChanged);
        CombineParent.Clear();
        Refresh(fromTop: true);
    }

    public override void OnLanguageChange()
    {
        TextGuide.Value = MultiLanguageAssistant.GetLanguage("EquipComnineUI_Guide");
        Text_MyCollections.Value = MultiLanguageAssistant.GetLanguage("EquipUI_MyCollectionsTitle");
        Text_Combine.Value = MultiLanguageAssistant.GetLanguage("EquipUI_Combine");
        Text_CombineAll.Value = MultiLanguageAssistant.GetLanguage("EquipUI_CombineAll");
        SortCtrl.OnLanguageChange();
        _isStale = true;
    }

    /// <summary>What has changed while a piece flies is shown when it has landed.</summary>
    public override void OnUpdate()
    {
        if (_isStale && !MaskParent.Active) Refresh(fromTop: false);
    }

    public override void OnClose()
    {
        QevGame.Event.RemoveReceiver(EventType.EquipUI_Refresh, OnStoreChanged);
        QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);
    }

    void OnStoreChanged(Event evt) => _isStale = true;

    void Refresh(bool fromTop)
    {
        _isStale = false;
        // A login may have taken away what was chosen.
        if (CombineParent.GetPieces().Exists(entry => !Store.CombineList.Exists(now => (now.RowId, now.EquipId) == (entry.RowId, entry.EquipId)))) CombineParent.Clear();
        var main = CombineParent.Main;
        bool isFull = CombineParent.IsFull;
        GuideInfo.Active = SortCtrl.Node.Active = main == null;
        FillInfo.Active = main != null && !isFull;
        CombineUpCtrl.Show(main, isFull);
        ButtonCombineAll.SetEnable(main == null && Store.HasQuickMergeableEquips());
        ButtonCombineAll.Node.Parent!.Active = !isFull;
        ShowCombineButton(isFull);
        CombineUICtrl.SetData(main == null ? SortCtrl.GetList() : GetMaterials(main.Equip), CombineParent, UpdateChooseEquip, fromTop);
    }

    /// <summary>What the hero wears is offered last: whoever takes the first piece that is lit would leave him bare.</summary>
    static List<EquipCombineEntry> GetMaterials(EquipItemData main) =>
        [.. Store.GetMergeEquipRelateByDefault(main).OrderBy(entry => !Store.CanEquipMergeAsRelated(main, entry) ? 2 : entry.Equip.IsWearing() ? 1 : 0)];

    void ShowCombineButton(bool show)
    {
        if (show == ButtonCombine.Node.Active) return;
        ButtonCombine.Node.Active = show;
        if (!show) return;
        var place = ButtonCombine.Node.Parent!;
        place.LocalScale = default;
        place.ScaleTo(1, GrowTime).Ease(Ease.BackOut);
    }

    /// <summary>A piece of the list was tapped.</summary>
    void UpdateChooseEquip(EquipCombineOneCtrl cell)
    {
        var entry = cell.Entry!;
        if (CombineParent.GetChooseIndex(entry) is >= 0 and var taken) OnSlotReleased(taken);
        else if (CombineParent.Main != null)
        {
            if (CombineParent.FindPlace(entry) is >= 0 and var free) PlayCombine(cell, free);
        }
        else if (!EquipManager.HasNextQuality(entry.EquipId)) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_EquipMaxQuality);
        else
        {
            CombineParent.Init(entry);
            GuideInfo.Active = false;
            PlayCombine(cell, 0);
        }
    }

    void PlayCombine(EquipCombineOneCtrl cell, int index)
    {
        var (entry, place, flying) = (cell.Entry!, CombineParent.ChooseList[index], combineOne.Node);
        combineOne.Show(entry);
        (flying.Position, flying.Active, MaskParent.Active) = (cell.Node.Position, true, true);
        QevGame.Sound?.PlayUI(Const.Sound.Equip_Wear, 1);
        Sequence.Of(this).Append(flying.MoveInWorldTo(place.Node.Position, FlightTime).Ease(Ease.QuadOut)).Call(() =>
        {
            flying.Active = MaskParent.Active = false;
            // Whoever taps with two fingers may have chosen another piece to rise, or none.
            if (!place.Alive()) return;
            place.Put(entry);
            Refresh(fromTop: index == 0);
            UIAssistant.DoSequencePopupScale(Sequence.Of(place), place.Node, 1, Landed);
        });
    }

    /// <summary>Without the piece that rises, the others go too.</summary>
    void OnSlotReleased(int index)
    {
        if (CombineParent.ChooseList[index].Entry == null) return;
        QevGame.Sound?.PlayUI(Const.Sound.Equip_UnWear, 1);
        if (index == 0) CombineParent.Clear();
        else CombineParent.ChooseList[index].Put(null);
        Refresh(fromTop: false);
    }
}
