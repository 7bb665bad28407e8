/*
 * Tells BattleManager in each update where the arrow of each guided drop belongs: at the drop
 * itself while it is in the picture, else on the way from the middle to the drop, at a frame a
 * little inside the edge.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Tells where the arrows to drops belong that lie outside of the picture.</summary>
public sealed class SItemGuide(EntityWorld world) : BattleSystem(world)
{
    /// <summary>Room to the edge, of half the width.</summary>
    const float Margin = .2f;

    readonly Query _guided = world.All.With<CItemGuideData, CItemMoveData>();

    public override void Update(float seconds)
    {
        if (InGameCameraCtrl.Instance is not { } camera) return;
        var middle = camera.Node.Ground;
        float margin = Margin * camera.BoundaryWidth;
        var half = new Vector2(camera.BoundaryWidth - margin, camera.BoundaryHeight - margin);
        // BoundaryHeight counts from the middle, so a GuideTopRatio of 0.1 lowers the upper limit
        // to 0.8 of it.
        float top = camera.BoundaryHeight * (1 - 2 * WindowNavigator.BattleWindows.GuideTopRatio);
        foreach (var item in _guided)
        {
            var (id, place) = (World.Get<CItemGuideData>(item).GuideSingleId, World.Get<CItemMoveData>(item).Position);
            var way = new Vector2(place.X, place.Z) - middle;
            if (camera.ContainInScreen(place)) BattleManager.UpdateDropItemIndicator(id, place, true, 0);
            else
            {
                // The larger share decides which side of the frame is met: a half of (4, 8) and a
                // way of (12, 8) divide by 3, so the edge is (4, 2.67).
                var edge = way / Math.Max(Math.Abs(way.X) / half.X, Math.Abs(way.Y) / half.Y);
                var at = middle + edge with { Y = Math.Min(edge.Y, top) };
                BattleManager.UpdateDropItemIndicator(id, new(at.X, 0, at.Y), false, way.Angle());
            }
        }
    }
}
