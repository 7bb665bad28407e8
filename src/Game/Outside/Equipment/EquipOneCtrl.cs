/*
 * Fills one equipment cell from an EquipItemData and lets the marks on it be switched separately.
 * List data comes in through Init or UpdateData, passes the type check in Show, and ends in the
 * Init that takes a piece, which stores it in EquipData and draws icon, level, part, grade and
 * rank. The dot, arrow and wear mark are not drawn there: RefreshEquipRedDot and UpdateWear read
 * EquipData, so call them after the piece is set, and again when its state changes.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Shows a piece of equipment; also a cell of lists. A click tells the cell itself.</summary>
public sealed class EquipOneCtrl : ItemRender
{
    public ButtonCtrl ChildButton = null!;
    public Text? ButtonText;
    public Text TextLevel = null!, TextQuality_Grade = null!;
    public Image ImageBG = null!, ImageIcon = null!, Image_Type = null!, ImageQuality_Grade = null!;
    public Image? Image_TypeParent, Image_Rank;
    public Node LevelParent = null!, WearParent = null!;
    public Node? UpParent;
    public RedNodeCtrl? RedCtrl;

    [NotKept] public EquipItemData? EquipData { get; private set; }

    public override void Init(int index, object data, Action<object>? click, Action<object>? use)
    {
        base.Init(index, data, click, use);
        Show(data);
    }

    public override void UpdateData(object data)
    {
        base.UpdateData(data);
        Show(data);
    }

    public void Init(EquipItemData item, bool buttonEnabled)
    {
        EquipData = item;
        // Assigned, not added, so a cell filled again still reports a click once. OnClickEvent is
        // read at the time of the click.
        ChildButton.onClick = () => OnClickEvent?.Invoke(this);
        SetButtonEnable(buttonEnabled);
        SetBGShow(true);
        ImageBG.Sprite = item.BgIcon();
        ImageIcon.Sprite = item.GetIconSprite();
        TextLevel.Value = $"{MultiLanguageAssistant.GetLanguage("EquipInfoLevel")}{item.GetLevel()}";
        ShowPart(item);
        ShowGrade(item);
        SetRank(item.GetRank());
    }

    public override void UpdateWearUI() => RefreshEquipRedDot();

    /// <summary>A dot for what the hero should put on, an arrow for what he wears and can improve.</summary>
    public void RefreshEquipRedDot()
    {
        var flags = EquipData == null ? EquipRedDotFlags.eNone : EquipManager.Instance.GetRedDotState(EquipData);
        bool wear = (flags & EquipRedDotFlags.eShouldWear) != 0;
        RedCtrl?.SetType(RedNodeType.eRedWear);
        ShowRed(wear);
        // The arrow gives way to the dot. GetRedDotState reports a possible level-up only for the
        // piece that is itself worn at its position.
        ShowMark(UpParent, !wear && (flags & EquipRedDotFlags.eWearCanLevelUp) != 0, static place => UIResourceCreator.CreateEquipUp(place));
    }

    public void ShowRed(bool show)
    {
        if (RedCtrl.Alive()) RedCtrl.Value = show ? 1 : 0;
    }

    /// <summary>In place of a piece: the shadow of a part.</summary>
    public void SetIcon(int part) => ImageIcon.Sprite = SpriteManager.GetEquipUI($"EquipUI_Type_{part}");

    /// <summary>Below 1 it has none.</summary>
    public void SetRank(int rank)
    {
        GameTools.SetActiveSafe(Image_Rank, rank > 0);
        if (Image_Rank.Alive()) Image_Rank.Sprite = SpriteManager.GetRankIcon(rank);
    }

    /// <summary>The mark of what the hero wears.</summary>
    public void UpdateWear() => ShowMark(WearParent, EquipData?.IsWearing() == true, static place => UIResourceCreator.CreateEquipWear(place));

    /// <summary>
    /// Hides the mark whatever EquipData says; a later UpdateWear can bring it back.
    /// </summary>
    public void HideWear() => WearParent.Active = false;
    public void ShowLevel(bool show) => LevelParent.Active = show;
    public void SetBGShow(bool show) => ImageBG.Node.Active = show;

    public void SetButtonEnable(bool enabled)
    {
        ChildButton.Enabled = enabled;
        if (ButtonText.Alive()) ButtonText.Enabled = enabled;
    }

    void Show(object data)
    {
        // Data of another type leaves EquipData and the drawn piece as they were.
        if (data is EquipItemData item) Init(item, true);
    }

    void ShowPart(EquipItemData item)
    {
        // Without the parent, Image_Type is left untouched too.
        if (!Image_TypeParent.Alive()) return;
        var part = item.GetPartSprite();
        Image_TypeParent.Node.Active = part != null;
        (Image_TypeParent.Sprite, Image_Type.Sprite) = (item.GetPartBgSprite(), part);
    }

    void ShowGrade(EquipItemData item)
    {
        int grade = item.GetQualityAdd();
        // Grade 0 hides the badge, though its text is still set to "0".
        ImageQuality_Grade.Node.Active = grade > 0;
        ImageQuality_Grade.Sprite = item.GetGradeSprite();
        TextQuality_Grade.Value = $"{grade}";
    }

    /// <summary>The mark is made when it is first seen.</summary>
    static void ShowMark(Node? place, bool show, Action<Node> create)
    {
        GameTools.SetActiveSafe(place, show);
        // Only an empty place gets a mark, so repeated calls don't stack copies: the first show
        // creates it, later ones merely toggle the place.
        if (show && place is { ChildCount: 0 }) create(place);
    }
}
