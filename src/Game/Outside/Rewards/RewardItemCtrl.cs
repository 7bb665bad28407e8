using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>
/// The cell that shows an item everywhere in the game. Only its picture, its frame, its count and its root must be there; a template may
/// leave out all others. What an owner adds, like a text in the corner, holds until the next item is set.
/// </summary>
public sealed partial class RewardItemCtrl : Component
{
    const float PopInTime = .18f, JumpTime = .34f, JumpHeight = 300;

    public Image fgImage = null!, bgImage = null!;
    public Image? itemOutImage, subImage, petSSBorder, petTypeIcon, EquipTypeParent, EquipType, Image_Better, ImageQualityGrade, RankIcon, LevelBG;
    public Text countText = null!;
    public Text? EquipTextQuality, EquipTextName, TextQualityGrade, LevelText, CornerText;
    public Node scaleRoot = null!;
    public Node? EquipTextRoot, PortraitFrameEffectRoot;
    public ButtonCtrl? ClickButton;
    public RedNodeCtrl? RedNodeCtrl;

    /// <summary>How it pops in, over a time of 1.</summary>
    public Curve scaleCurve = new([new(0, .2f), new(.6f, 1.16f), new(1, 1)]);

    public bool ifShowBack = true, ifShowCount = true;

    /// <summary>The name of equipment has the colour of its quality.</summary>
    public bool ifShowNameTextColor = true;

    /// <summary>Its size when it has popped in.</summary>
    public float PlayToScale = 1;

    /// <summary>Hears of a tap, with the middle of the cell in the world. Without it the cell lets touches through.</summary>
    public Action<RewardItemCtrl, Vector3>? OnClickAction
    {
        get;
        set
        {
            field = value;
            ShowTouchable();
        }
    }

    [NotKept] public DropItemData? RewardData { get; private set; }

    public void SetData(DropItemData item)
    {
        GameTools.SetActiveSafe(CornerText, false);
        Show(item);
    }

    /// <summary>The text in the corner stays.</summary>
    public void SetData(int id, int count) => Show(new(id, count));

    /// <summary>For <see cref="OnClickAction"/>: tells what the item is.</summary>
    public static void ShowInfo(RewardItemCtrl cell, Vector3 position)
    {
        if (cell is { RewardData: { } item, Node.Box: { } box }) CommonPropsInfoManager.Instance.ShowPropsInfo(box, item.DropId, (int)item.PropType);
    }

    public void ClickInfo() => OnClickAction?.Invoke(this, bgImage.Node.Position);

    /// <summary>Below 1 it has none.</summary>
    public void SetRank(int rank)
    {
        GameTools.SetActiveSafe(RankIcon, rank > 0);
        if (RankIcon.Alive()) RankIcon.Sprite = SpriteManager.GetRankIcon(rank);
    }

    public void SetRootVisible(bool visible) => scaleRoot.Active = visible;
    public void SetPlayToScale(float scale) => PlayToScale = scale;
    public void ShowEquipBetter(bool better) => GameTools.SetActiveSafe(Image_Better, better);
    public void SetIcon(Sprite? sprite) => fgImage.Sprite = sprite;
    public void SetCountString(string text) => (countText.Value, countText.Node.Active) = (text, true);

    public void SetItemOutImage(Sprite? sprite)
    {
        if (itemOutImage.Alive()) itemOutImage.Sprite = sprite;
    }

    /// <param name="text">By its number.</param>
    public void ShowCorner(int text)
    {
        GameTools.SetActiveSafe(CornerText, true);
        if (CornerText.Alive()) CornerText.Key = $"{text}";
    }

    public void PlayScaleAnim() => PlayScaleAnim(scaleCurve, PopInTime);

    /// <summary>It goes on while the game is paused.</summary>
    public void PlayScaleAnim(Curve curve, float duration)
    {
        scaleCurve = curve;
        StopRoutines();
        StartRoutine(PopIn(Math.Max(duration, .01f)));
    }

    /// <summary>Comes from a place in the world to its own, in a high arc.</summary>
    public void JumpFrom(Vector3 start)
    {
        var (place, way) = (scaleRoot.LocalPosition, Node.ToLocal(start) - Node.ToLocal(scaleRoot.Position));
        Tween.Float(() => 0, Place, 1, JumpTime).WithTarget(this).Unscaled();
        Place(0);

        void Place(float t) => scaleRoot.LocalPosition = place + way * (1 - t) + new Vector3(0, JumpHeight * 4 * t * (1 - t), 0);
    }

    protected override void Wake()
    {
        if (ClickButton.Alive()) ClickButton.onClick = ClickInfo;
        ShowTouchable();
    }

    void ShowTouchable()
    {
        if (ClickButton.Alive()) ClickButton.Enabled = OnClickAction != null;
    }

    IEnumerator<Wait> PopIn(float duration)
    {
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += Time.UnscaledDelta;
            scaleRoot.LocalScale = new(scaleCurve.At(elapsed / duration) * PlayToScale);
            yield return Wait.Frame;
        }
    }
}
