/*
 * Plays one finished merge as a timed sequence. OnInit takes the EquipCombineUpParam, OnShow fills
 * in the texts and pictures and hides the result, and PlayMerge lines up the flight, ShowMade and
 * one ShowRow for each attribute row. The risen piece is worked out here with GetRisen from the
 * old one, not read from the server's answer. Closing runs the callback that came with the
 * parameter.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Shows one merge: the materials fly into the piece that rises, and out of the light comes what they have become.</summary>
public sealed class EquipCombineUpUIPanelCtrl : UIBase
{
    const float LookTime = .5f, FlyTime = .5f, TurnTime = .2f, Tilt = 7, PauseTime = .5f, RowTime = .3f, RowHeight = 195, FirstRow = -100;

    public TapToCloseCtrl ButtonClose = null!;
    public Text TextName = null!, TextQuality = null!, TextSuccess = null!;
    public Image QualityBG = null!;
    public Node SuccessParent = null!, AttributeParent = null!;
    public EquipOneCtrl m_middleEquip = null!;
    public EquipCombineAttCtrl CopyAtt = null!;
    public EquipCombineEffectCtrl m_effectCtrl = null!;
    public EquipCombineIconCtrl m_iconCtrl = null!;

    /// <summary>The pieces before the merge, and where they meet.</summary>
    public Node CombineParent = null!, CombineRoot = null!;

    // With one material, and with two.
    public Node CombineOneChild = null!, CombineTwoChild = null!;
    /// <summary>
    /// Index 0 is the piece that rises and stays where it is; the materials follow. PlayMerge
    /// starts at 1 and takes three nodes to mean two materials.
    /// </summary>
    public List<Node> CombineOneChildList = [], CombineTwoChildList = [];
    public List<RewardItemCtrl> CombineEquipOneList = [], CombineEquipTwoList = [];

    EquipCombineUpParam? _merge;

    public override void OnInit()
    {
        _merge = TransferData as EquipCombineUpParam;
        ButtonClose.OnClose = CloseSelf;
    }

    public override void OnShow()
    {
        m_effectCtrl.OnShow();
        // A merge needs the rising piece and at least one material. Anything else is logged and
        // left before the closing control is hidden.
        if (_merge is not { Pieces: [var main, _, ..] pieces })
        {
            GLog.LogError("EquipCombineUpUIPanelCtrl combineChooseList.Count == 0");
            return;
        }
        ButtonClose.Show(false);
        SuccessParent.Active = AttributeParent.Active = TextName.Node.Active = QualityBG.Node.Active = m_middleEquip.Node.Active = false;
        bool isPair = pieces.Count == 2;
        (CombineOneChild.Active, CombineTwoChild.Active) = (isPair, !isPair);
        // Cells and pieces are matched by position, so the cells must be in the same order, the
        // rising piece first.
        foreach (var (cell, piece) in (isPair ? CombineEquipOneList : CombineEquipTwoList).Zip(pieces)) cell.SetData(piece.EquipId, 1);

        var made = main.Equip.GetRisen();
        m_middleEquip.Init(made, false);
        TextName.Value = made.GetName();
        TextQuality.Value = made.GetQualityName();
        TextName.Color = TextQuality.Color = made.GetQualityColor();
        QualityBG.Sprite = made.GetTitleBgSprite();
        PlayMerge(isPair ? CombineOneChildList : CombineTwoChildList, made, CopyAtt.CreateAll(main.Equip, made));
    }

    public override void OnLanguageChange() => TextSuccess.Value = MultiLanguageAssistant.GetLanguage("EquipCombine_Success");

    /// <summary>
    /// The callback waits for the window to close, so for a merge from the panel the returned
    /// rewards appear after this show, not over it.
    /// </summary>
    public override void OnClose() => _merge?.OnClose?.Invoke();

    void PlayMerge(List<Node> places, EquipItemData made, List<EquipCombineAttCtrl> rows)
    {
        var play = Sequence.Of(this).Wait(LookTime);
        for (int i = 1; i < places.Count; i++)
        {
            // Insert takes a time from the start of the sequence, so all materials leave together
            // at .5 s and meet at 1 s.
            play.Insert(LookTime, places[i].MoveInWorldTo(CombineRoot.Position, FlyTime).Ease(Ease.BackIn));
            // Two materials lean in opposite directions, 7 and -7, within .2 s, then straighten in
            // the remaining .3 s, so they are upright as they arrive.
            if (places.Count == 3)
                play.Insert(LookTime, places[i].TurnTo(i == 1 ? Tilt : -Tilt, TurnTime)).Insert(LookTime + TurnTime, places[i].TurnTo(0, FlyTime - TurnTime));
        }
        play.Wait(PauseTime).Call(() => ShowMade(made)).Wait(PauseTime).Call(() =>
        {
            m_iconCtrl.Play();
            AttributeParent.Active = true;
        });
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows[i].Node;
            // Rows are stacked downwards: the first at -100, the second at -295, the third at
            // -490.
            UIAssistant.SetAnchorPositionY(row.Box!, FirstRow - i * RowHeight);
            row.Active = false;
            // RowTime equals the three steps of .1 s in ShowRow, so a row has settled when the
            // next one starts.
            play.Call(() => ShowRow(row)).Wait(RowTime);
        }
        // Added last, so that a tap cannot close the window in the middle of the show.
        play.Call(() => ButtonClose.Show(true));
    }

    void ShowMade(EquipItemData made)
    {
        m_effectCtrl.SetQuality(made.GetQuality());
        m_effectCtrl.ShowEffect(true);
        QevGame.Sound?.PlayUI(Const.Sound.Equip_Combine, 1);
        CombineParent.Active = false;
        SuccessParent.Active = TextName.Node.Active = QualityBG.Node.Active = true;
        var piece = m_middleEquip.Node;
        (piece.LocalScale, piece.Active) = (default, true);
        // A sequence of its own, so the main one runs on meanwhile. Its .4 s fit into the
        // PauseTime that follows, and the piece comes to rest at 1.6, not at 1.
        Sequence.Of(this).Append(piece.ScaleTo(2, .2f).Ease(Ease.Linear)).Append(piece.ScaleTo(1.3f, .1f).Ease(Ease.Linear)).Append(piece.ScaleTo(1.6f, .1f).Ease(Ease.Linear));
    }

    void ShowRow(Node row)
    {
        QevGame.Sound?.PlayUI(Const.Sound.UICommon_TextShow, 1);
        (row.LocalScale, row.Active) = (new(.3f), true);
        Sequence.Of(this).Append(row.ScaleTo(1.3f, .1f)).Append(row.ScaleTo(.9f, .1f)).Append(row.ScaleTo(1, .1f));
    }
}
