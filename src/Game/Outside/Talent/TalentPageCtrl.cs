using System.Numerics;
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>
/// A row for each level, the highest above. Behind them run the lines of both kinds of talents, lit as far as the player has come, and
/// the dawn that rises with him.
/// </summary>
public sealed class TalentPageCtrl : Component
{
    public const float NormalCellSize = 200, BigCellSize = 270;
    const string TweenId = "UIMainTalentPage_Tweening";
    const float FillTime = .2f;
    const int UnlockSound = 5;

    /// <summary>Between two talents of a line.</summary>
    public float ProgressBarLength = 100;

    /// <summary>Of the ordinary talents, and of the big ones.</summary>
    public Box MinProgressBarBG = null!, MinProgressBarFG = null!, MaxProgressBarBG = null!, MaxProgressBarFG = null!;
    public Box LevelPointParent = null!;
    public RowList Scroller = null!;

    readonly EventDelegate _onUnlocked;
    IReadOnlyList<TalentLevelGroup> _groups = [];
    Action<TalentItemCtrl> _onItemClick = static _ => { };

    public TalentPageCtrl() => _onUnlocked = OnUnlocked;

    /// <summary>From one talent of a line to the next.</summary>
    float Step => NormalCellSize + ProgressBarLength;

    ScrollView View => Scroller.Get<ScrollView>()!;
    float BottomPadding => View.Content!.Pad.Bottom;

    /// <summary>The middle of the lowest talent.</summary>
    float BaseOffset => BottomPadding + NormalCellSize / 2;
    float FirstBigOffset => OffsetOf(TalentRules.FirstBigTalentId);

    public void SetData(IReadOnlyList<TalentLevelGroup> groups, Action<TalentItemCtrl> onItemClick) => (_groups, _onItemClick) = (groups, onItemClick);

    public void OnShow()
    {
        QevGame.Event.AddReceiver(EventType.UIMain_TalentUnlock, _onUnlocked);
        Scroller.Show(_groups.Count, row => Step * GroupAt(row).NormalTalents.Count,
            (row, node) => node.Get<TalentLevelScrollerCellCtrl>()!.SetData(GroupAt(row), Step, _onItemClick));
        InitProgressBar();
        RefreshProgress();
    }

    public void OnClose()
    {
        QevGame.Event.RemoveReceiver(EventType.UIMain_TalentUnlock, _onUnlocked);
        Tweens.Kill(TweenId);
    }

    TalentLevelGroup GroupAt(int row) => _groups[_groups.Count - 1 - row];

    /// <summary>How high a talent stands above the first one. A big one stands beside the last ordinary one of its level; no talent, at the foot.</summary>
    float OffsetOf(int id)
    {
        if (TalentRules.GetTalentData(id) is not { } talent) return 0;
        return Step * (talent.IsBigTalent() ? TalentRules.GetLevelGroup(talent.GetLevelLimit())!.NormalTalents.LastOrDefault()?.Index ?? 0 : talent.Index);
    }

    void InitProgressBar()
    {
        float length = Step * (TalentRules.NormalTalentCount - 1);
        Place(MinProgressBarBG, MinProgressBarFG, BaseOffset, length);
        Place(MaxProgressBarBG, MaxProgressBarFG, FirstBigOffset + BottomPadding + BigCellSize / 2, length - FirstBigOffset);
    }

    static void Place(Box whole, Box lit, float from, float length)
    {
        whole.Height = length;
        UIAssistant.SetAnchorPositionY(whole, from);
        UIAssistant.SetAnchorPositionY(lit, from);
    }

    /// <summary>Shows how far the player has come, and goes on to the big talent below for which the arrow on the tab calls.</summary>
    void RefreshProgress()
    {
        float normal = OffsetOf(TalentRules.GetCurrentTalentId()), big = OffsetOf(TalentRules.GetCurrentBigTalentId()), point = BaseOffset + Math.Max(normal, big);
        MinProgressBarFG.Height = normal;
        MaxProgressBarFG.Height = Math.Max(0, big - FirstBigOffset);
        LevelPointParent.Height = point;
        View.Stop();
        View.Place = PlaceOf(point);
        Scroller.Reload(keepPlace: true);
        if (TalentRules.CanUpgradeAnyTalent() && !TalentRules.CanUpgradeNormalTalent())
            View.GlideTo(PlaceOf(BaseOffset + OffsetOf(Math.Max(TalentRules.GetCurrentBigTalentId() + 1, TalentRules.FirstBigTalentId))));
    }

    /// <summary>With it in the middle.</summary>
    Vector2 PlaceOf(float point) => new(0, Math.Clamp(View.Content!.Height - point - View.Node.Box!.Height / 2, 0, View.Reach.Y));

    void OnUnlocked(Event evt)
    {
        var talent = (TalentItemData)evt.GetObject(0)!;
        float before = Math.Max(OffsetOf(evt.GetInt(1)), OffsetOf(evt.GetInt(2))), after = OffsetOf(talent.GetId());
        var sequence = Sequence.Of().WithId(TweenId).Unscaled();
        if (talent.IsBigTalent()) sequence.Append(Grow(MaxProgressBarFG, after - FirstBigOffset));
        else if (talent.Index > 0) sequence.Append(Grow(MinProgressBarFG, after));
        if (after > before) sequence.Insert(0, Grow(LevelPointParent, after + BaseOffset));
        sequence.Call(() => ShowUnlocked(talent));
    }

    static Tween Grow(Box box, float height) => box.SizeTo(box.Size with { Y = height }, FillTime);

    void ShowUnlocked(TalentItemData talent)
    {
        Scroller.RefreshVisible();
        for (int row = 0; row < _groups.Count; row++)
            if (GroupAt(row).Level == talent.GetLevelLimit()) Scroller.RowView(row)?.Get<TalentLevelScrollerCellCtrl>()!.PlayUnlock(talent);
        QevGame.Sound?.PlayUI(UnlockSound, 1);
    }
}
