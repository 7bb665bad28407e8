using System.Numerics;

namespace Brimwold;

/// <summary>Looks straight down at the hero, and darkens what he cannot see.</summary>
public sealed partial class InGameCameraCtrl : Component
{
    /// <summary>Null when there is no battle.</summary>
    public static InGameCameraCtrl? Instance { get; private set; }

    /// <summary>Half the width that is seen, and half the height.</summary>
    public float BoundaryWidth { get; private set; }
    public float BoundaryHeight { get; private set; }

    /// <summary>The picture follows the hero from now on.</summary>
    public void GameStart() { }

    /// <param name="size">Half the height that a screen of 9 by 16 shows.</param>
    public void SetSizeImmediately(float size) { }

    /// <inheritdoc cref="SetSizeImmediately"/>
    public void SetSize(float size) { }

    /// <summary>No more than half this width is ever seen.</summary>
    public void SetMapWidth(float width) { }

    public bool ContainInScreen(Vector3 pos) => true;

    /// <param name="radius">0 shows everything, 1 nothing.</param>
    /// <param name="smooth">How soft its edge is.</param>
    /// <param name="duration">In seconds.</param>
    public void SetMask(float radius, float smooth, float duration) { }

    protected override void Wake() => Instance = this;
    protected override void OnDestroy() => Instance = null;
}
