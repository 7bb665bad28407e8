using System.Numerics;

namespace Brimwold;

/// <summary>Lets the items of a row hop one after another, again and again. What hops is the child "AnimationRoot" of each.</summary>
public sealed class LayoutItemsAnimation : Component
{
    /// <summary>It goes on while the game is paused.</summary>
    public bool IgnoreTimeScale = true;
    public bool PlayOnStart = true;

    /// <summary>Whose children hop; the own ones if there are none.</summary>
    public List<Node> AnimationParents = [];
    public float JumpY = 20;

    // Seconds.
    public float JumpUpTime = .16f, JumpDownTime = .08f, JumpFinishInterval = .5f;

    /// <summary>Called whenever all have hopped.</summary>
    public Action? OnAnimationFinishAction;

    readonly List<(Box Box, Vector2 Place)> _datas = [];

    protected override void Wake()
    {
        foreach (var parent in AnimationParents.Count > 0 ? AnimationParents : [Node])
            foreach (var item in parent.Children)
                if (item.Find("AnimationRoot")?.Box is { } box) _datas.Add((box, box.AnchoredPosition));
    }

    protected override void Start()
    {
        if (PlayOnStart) DoJump();
    }

    protected override void OnDestroy() => Tweens.Kill(this);

    internal void DoJump() => Cycle(DoJump, (sequence, _, up, down) => sequence.Append(up).Append(down));

    internal void Cycle(Action again, Action<Sequence, int, Tween, Tween> add)
    {
        if (_datas.Count == 0) return;
        var sequence = Sequence.Of(this).Unscaled(IgnoreTimeScale);
        for (int i = 0; i < _datas.Count; i++)
        {
            var (box, rest) = _datas[i];
            add(sequence, i, box.MoveTo(rest + new Vector2(0, JumpY), JumpUpTime), box.MoveTo(rest, JumpDownTime));
        }
        sequence.Call(() => OnAnimationFinishAction?.Invoke()).Wait(JumpFinishInterval).Call(again);
    }
}
