using System.Numerics;

namespace Brimwold;

/// <summary>
/// A dark sheet over the screen with a hole over one element, which alone can be touched. The hole follows the element. The sheet and
/// its parent cover the same place.
/// </summary>
public sealed class ImageAreaMask : Component, ITouchShape
{
    const float Margin = 5, LeastMove = .005f;

    Vector3 _lastCenter = new(-1.23f, -1.12f, -1.11f);

    /// <summary>The one on its own node unless another is named.</summary>
    public Image? Image;

    /// <summary>What is uncovered.</summary>
    [NotKept] public Box? TargetArea;

    /// <summary>Off, the hole stays where it is until <see cref="CalcClickRect"/>.</summary>
    public bool AlwaysCheckArea = true;

    /// <summary>The target has left the screen.</summary>
    public Action? OnAreaOutOfView;

    /// <summary>There is no target, or it is hidden; told in every frame.</summary>
    public Action? OnHideInHierarchy;

    /// <summary>The target is on the screen, at another place.</summary>
    public Action? OnTargetPosChange;

    /// <summary>The hole, seen from the parent of the sheet.</summary>
    public Rect AreaRect { get; private set; }

    /// <summary>The hole in parts of the sheet, from 0 to 1. The sheet grows with the window, also while the target stays where it is.</summary>
    public Rect ViewRect => Image.Alive() && Image.Node.Box!.Size is var sheet ? Rect.Between(AreaRect.Min / sheet, AreaRect.Max / sheet) : default;

    public bool IsAreaOutOfView { get; private set; }

    /// <summary>Opens the hole over the target.</summary>
    public void CalcClickRect()
    {
        if (!TargetArea.Alive())
        {
            GLog.LogError("[ImageAreaMask]TargetArea can't be null.");
            return;
        }
        if (!Image.Alive()) return;
        _lastCenter = TargetArea.Node.Position;
        var middle = Image.Node.Parent!.ToLocal(TargetArea.Node.ToWorld(new(TargetArea.Area.Center, 0)));
        AreaRect = Rect.Around(new(middle.X, middle.Y), TargetArea.Size).Grow(Margin);
        Image.Hole = AreaRect;
        IsAreaOutOfView = !ViewRect.Overlaps(new(0, 0, 1, 1));
        (IsAreaOutOfView ? OnAreaOutOfView : OnTargetPosChange)?.Invoke();
    }

    /// <summary>Lays the sheet exactly over its parent.</summary>
    public void SetDefault()
    {
        if (!Image.Alive()) return;
        Image.Node.Parent!.Box!.Pivot = Image.Node.Box!.Pivot = default;
        Image.Node.Box.AnchoredPosition = default;
        AlwaysCheckArea = true;
    }

    /// <summary>Not in the hole, of which the left and the lower edge are a part.</summary>
    bool ITouchShape.Touches(Vector2 point)
    {
        point = (point - Node.Box!.Area.Min) / Node.Box.Size;
        return point.X < ViewRect.X || point.Y < ViewRect.Y || point.X >= ViewRect.Right || point.Y >= ViewRect.Top;
    }

    protected override void Wake()
    {
        Image ??= Get<Image>();
        SetDefault();
        // The hole may be wanted before the first layout.
        Image?.Node.Box!.RebuildNow();
    }

    protected override void OnEnable()
    {
        if (TargetArea.Alive()) CalcClickRect();
    }

    protected override void LateUpdate()
    {
        if (!TargetArea.Alive()) OnHideInHierarchy?.Invoke();
        else if (!AlwaysCheckArea) return;
        else if (!TargetArea.Node.ActiveInTree) OnHideInHierarchy?.Invoke();
        else if (Vector3.Distance(TargetArea.Node.Position, _lastCenter) > LeastMove) CalcClickRect();
    }
}
