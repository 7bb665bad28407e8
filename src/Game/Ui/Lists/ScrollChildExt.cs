using System.Numerics;

namespace Brimwold;

/// <summary>
/// Stands on a scroll view inside another one that goes the other way. The direction in which a drag begins decides which of them
/// gets it.
/// </summary>
public sealed class ScrollChildExt : Component, IPointerDrag
{
    /// <summary>Degrees.</summary>
    public float quaterAngle = 72;

    ScrollView? _childScroll, _parentScroll;
    bool _ifMainHorizon;

    public void OnBeginDrag(Pointer pointer)
    {
        // The view itself may already have given it away.
        if (_parentScroll.Alive()) pointer.HandDragTo(IfDragHorizon(pointer.Position - pointer.Start) ? _parentScroll.Node : Node);
    }

    public void OnDrag(Pointer pointer) { }

    public void OnEndDrag(Pointer pointer)
    {
        if (pointer.IsDown) _childScroll?.Stop();
    }

    protected override void Start() => StartRoutine(FindScrolls());

    IEnumerator<Wait> FindScrolls()
    {
        _childScroll = Get<ScrollView>();
        _ifMainHorizon = _childScroll is { Horizontal: true };
        yield return Wait.Frame;
        _parentScroll = Node.Parent?.GetAbove<ScrollView>();
        if (_parentScroll?.Horizontal == _ifMainHorizon) GLog.LogError("ScrollChildExt == 嵌套的滑动窗口 朝向竟然惊人的一致！！！");
    }

    /// <summary>It belongs to the outer view.</summary>
    bool IfDragHorizon(Vector2 way)
    {
        if (way.Y == 0) return true;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(quaterAngle));
        return Math.Abs(way.X) / way.Length() > (_ifMainHorizon ? cos : sin);
    }
}
