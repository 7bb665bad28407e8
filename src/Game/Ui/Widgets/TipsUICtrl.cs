namespace Brimwold;

/// <summary>A message that pops up in the middle, rises, and fades. It goes on while the game is paused.</summary>
public sealed class TipsUICtrl : Component
{
    const float RiseTime = .6f, StayTime = 1.8f, FadeTime = .9f, SmallSize = .5f, Margin = 10;

    /// <summary>Enough to read it.</summary>
    const float LeastTime = 1.2f, HastyFadeTime = .25f;

    /// <summary>Where it ends, above the middle.</summary>
    static float EndHeight => Screen.Height * .23f + 4;

    public Text text1 = null!;

    /// <summary>It can no longer be seen.</summary>
    public Action<TipsUICtrl>? onFinish;

    float _start;
    Sequence? _end;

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
            .Join(group.FadeTo(.8f, RiseTime));
        _start = Time.UnscaledNow;
        Leave(RiseTime + StayTime, FadeTime);
    }

    /// <summary>The player looks at something else now, which it covers.</summary>
    public void MakeWay()
    {
        if (Time.UnscaledNow - _start < RiseTime + StayTime) Leave(Math.Max(LeastTime - (Time.UnscaledNow - _start), 0), HastyFadeTime);
    }

    /// <summary>Stops it where it is; the end is not told.</summary>
    public void DeInit() => Tweens.Kill(this);

    void Leave(float wait, float fadeTime)
    {
        _end?.Kill();
        _end = Sequence.Of(this).Unscaled().Wait(wait).Append(Node.GetOrAdd<Group>().FadeTo(0, fadeTime)).OnComplete(() => onFinish?.Invoke(this));
    }
}
