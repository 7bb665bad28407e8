using System.Numerics;

namespace Brimwold;

/// <summary>Points at a target: arrow, hand and circle. An entry of the table tells how it is turned and how far from the middle it stands.</summary>
public class GuideTipsStyleBase
{
    /// <summary>Degrees to the left by the first argument; another one leaves it as it was drawn.</summary>
    static readonly Dictionary<string, float> Turns = new() { ["1"] = 0, ["2"] = 180, ["3"] = 90, ["4"] = 270 };

    protected Node mObject { get; private set; } = null!;
    protected GuideStyleData mStyleData { get; private set; } = null!;
    protected Vector2 mOffset { get; set; }

    public virtual GuideTipsStyleBase Init(GuideStyleData data, Node shown)
    {
        (mStyleData, mObject) = (data, shown);
        Refresh();
        return this;
    }

    /// <summary>Reads the arguments.</summary>
    protected virtual void Refresh()
    {
        if (Turns.TryGetValue(mStyleData.GetArg(1), out float turn)) mObject.LocalTurn = turn;
        mOffset = new(mStyleData.GetNumber(2), mStyleData.GetNumber(3));
    }

    /// <param name="target">Seen from the lower left corner of the screen.</param>
    public virtual void UpdatePosition(Rect target) => mObject.Box!.AnchoredPosition = target.Center + mOffset;

    /// <summary>The player has had time enough for it. What only points stays.</summary>
    public virtual void LetGo(float time) { }
}

/// <summary>A bubble beside the target.</summary>
public class GuideTipsStyleTipsAlt : GuideTipsStyleBase
{
    protected override void Refresh()
    {
        mObject.Get<GuideTipsUI>()!.SetTips((int)mStyleData.GetNumber(1));
        mOffset = new(mStyleData.GetNumber(2), mStyleData.GetNumber(3));
    }

    /// <summary>What lies under it can be read again.</summary>
    public override void LetGo(float time) => mObject.GetOrAdd<Group>().FadeTo(0, time);
}

/// <summary>A bubble that has its place on the screen, wherever the target is. Only when it would lie on the target it stands above.</summary>
public sealed class GuideTipsStyleTips : GuideTipsStyleTipsAlt
{
    const float Gap = 24;
    static readonly Vector2 Place = new(50, 50);

    public override void UpdatePosition(Rect target)
    {
        GLog.Log("[新手引导]Pos : {0} + {1} !", Place, mOffset);
        var (bubble, place) = (mObject.Box!, Place + mOffset);
        var middle = GameUtils.UI.GetUISize() / 2;
        if (target.Overlaps(Rect.Around(middle + place, bubble.Size))) place.Y = target.Top + Gap + bubble.Height / 2 - middle.Y;
        bubble.AnchoredPosition = place;
    }
}

/// <summary>A hand that shows a motion, at its place on the screen.</summary>
public sealed class GuideTipsStyleAnimated : GuideTipsStyleBase
{
    static readonly Vector2 Lift = new(0, 50);

    public override GuideTipsStyleBase Init(GuideStyleData data, Node shown)
    {
        base.Init(data, shown);
        shown.Get<Animator>()?.Play("GuideHand");
        return this;
    }

    protected override void Refresh() => mOffset = new(mStyleData.GetNumber(1), mStyleData.GetNumber(2));

    public override void UpdatePosition(Rect target)
    {
        GLog.Log("[新手引导]Pos : {0} + {1} !", Lift, mOffset);
        mObject.Box!.AnchoredPosition = Lift + mOffset;
    }
}
