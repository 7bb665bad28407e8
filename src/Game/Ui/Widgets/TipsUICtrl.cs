namespace Brimwold;

/// <summary>A message that pops up in the middle, rises, and fades. It goes on while the game is paused.</summary>
public sealed class TipsUICtrl : Component
{
    const float RiseTime = .6f, StayTime = 1.8f, FadeTime = .9f, SmallSize = .5f, Margin = 10;

    /// <summary>Where it ends, above the middle.</summary>
    static float EndHeight => Screen.Height * .23f + 4;

    public Text text1 = null!;

    /// <summary>It can no longer be seen.</summary>
    public Action<TipsUICtrl>? onFinish;

    public void Init(string text)
    {
        var box = Node.Box!;
        var group = Node.GetOrAdd<Group>();
        text1.Value = text;
        box.Height = text1.PreferredHeight + Margin;
        box.AnchoredPosition = default;
        Node.LocalScale = new(SmallSize);
        group.Alpha = 1;
        Sequence.Of(this).Unscaled()
            .Append(box.MoveYTo(EndHeight, RiseTime).Ease(Ease.QuintOut))
            .Join(Node.ScaleTo(1, RiseTime))
            .Join(group.FadeTo(.8f, RiseTime))
            .Wait(StayTime)
            .Append(group.FadeTo(0, FadeTime))
            .OnComplete(() => onFinish?.Invoke(this));
    }

    /// <summary>Stops it where it is; the end is not told.</summary>
    public void DeInit() => Tweens.Kill(this);
}
