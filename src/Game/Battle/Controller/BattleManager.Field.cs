/*
 * Keeps the rectangles that hold positions on the ground, and puts warnings, numbers, item
 * pointers and wobbles on screen through the effect and UI managers. SetMapBounds has to run, with
 * a map present, before ClampToMapBounds can limit anything; each later call replaces both
 * rectangles. The warning methods return null, or do nothing more, when the effect they get is not
 * of the expected type.
 */
using System.Numerics;

namespace Brimwold;

// The ground on which everybody stays, and what is shown on it.
public static partial class BattleManager
{
    const int BoxWarning = 1033, CircleWarning = 1034, HollowWarning = 1038;

    /// <summary>Everybody keeps this distance to the edge.</summary>
    const float BoundMargin = 1;

    /// <summary>A ground without walls goes on for so many of its tiles.</summary>
    const int OpenTiles = 9;

    /// <summary>
    /// By entity id: X is the strength, Y the seconds. Zero stands for one who does not wobble.
    /// </summary>
    static readonly Dictionary<int, Vector2> JellyRates = [];
    /// <summary>
    /// Seen from above: the Y of a rectangle is the Z of the world.
    /// </summary>
    static Rect _walkable, _walls;

    public static BattleMapModule? MapModule { get; private set; }

    /// <summary>The ground has moved.</summary>
    public static void SetMapBounds(Vector3 center, Vector2 walkable, Vector2 walls)
    {
        if (InGameMapCtrl.Instance is not { } map) return;
        // Only an axis that is not locked is stretched: with LockUD off and walls.Y at 20, the
        // depth is 9 * 20 = 180 before the margin. The wall rectangle below is not stretched.
        var size = new Vector2(map.LockLR ? walkable.X : OpenTiles * walkable.Y, map.LockUD ? walls.Y : OpenTiles * walls.Y);
        _walkable = Around(center, size);
        _walls = Around(center, walls);
    }

    /// <summary>The nearest place on the ground.</summary>
    /// <param name="areaMask">Areas that count as ground.</param>
    public static Vector3 ClampToMapBounds(Vector3 position, int areaMask)
    {
        // Before the bounds are set the width is zero, and clamping would pull everybody to one
        // spot; so only the height is flattened.
        if (InGameMapCtrl.Instance is not { } map || _walkable.Width <= 0) return position with { Y = 0 };
        bool onWalls = NavMeshAreas.ContainWall(areaMask);
        // X and Z choose their rectangle separately. With LockLR alone, a mask that contains walls
        // takes X from the walls, but Z from the stretched ground.
        var across = onWalls && (map.LockLR || map.LockUD) ? _walls : _walkable;
        var along = onWalls && map.LockUD ? _walls : _walkable;
        return new(Clamp(position.X, across.X, across.Right), 0, Clamp(position.Z, along.Y, along.Top));
    }

    /// <summary>Somebody large comes here.</summary>
    public static void ShowCircleWarning(Vector3 position, float duration, float radius)
    {
        if (FxManager.Get(HollowWarning, position, 1, duration) is MonoWarningIndicatorHollowCircle circle) circle.SetRadius(radius);
    }

    /// <summary>Somebody will rush along here.</summary>
    public static MonoWarningIndicatorBox? CreateWarningBox(Vector3 position, Vector2 chargeSize, Vector2 endSize, float time, bool fades)
    {
        // Gets no duration here, unlike the circles; the time goes to the animation alone.
        var box = FxManager.Get(BoxWarning, position, 1) as MonoWarningIndicatorBox;
        box?.PlayChargeAnimation(chargeSize, endSize, time, fades);
        return box;
    }

    public static MonoWarningIndicatorBox? CreateWarningBox(Vector3 position, float width, float length, float time, bool fades) =>
        CreateWarningBox(position, new Vector2(width, 1), new Vector2(width, length), time, fades);

    /// <summary>Something will land here.</summary>
    public static MonoWarningIndicatorCircle? CreateWarningCircle(Vector3 position, float size, float time)
    {
        var circle = FxManager.Get(CircleWarning, position, 1, time) as MonoWarningIndicatorCircle;
        circle?.SetSize(size);
        circle?.SetDuringTime(time);
        return circle;
    }

    /// <inheritdoc cref="FloatingTextManager.CreateFloatingText"/>
    public static void CreateFloatingText(Vector3 position, int value, FloatingTextType type) =>
        FloatingTextManager.Instance.CreateFloatingText(position, value, type);

    public static void UpdateDropItemIndicator(int singleId, Vector3 position, bool isInScreen, float angle) =>
        UIIndicatorManager.Instance.UpdateDropItem(singleId, position, isInScreen, angle);

    public static void DestroyDropItemIndicator(int singleId) => UIIndicatorManager.Instance.DestroyDropItem(singleId);

    /// <summary>Somebody wobbles, as far as he is one who does.</summary>
    public static void ApplyJelly(Node node, int entityId)
    {
        if (!JellyRates.TryGetValue(entityId, out var jelly))
        {
            // Without a row or with fewer than two rates, jelly stays zero and is stored too, so
            // the table is asked once for each id.
            if (CsvAssistant.GetEntityCsv().GetRowByKey(entityId)?.JellyRate is [var strength, var seconds, ..]) jelly = new(strength, seconds);
            JellyRates.Add(entityId, jelly);
        }
        if (jelly is { X: > 0, Y: > 0 }) ScalingManager.Instance.Add(node, jelly.X, 1 / jelly.Y);
    }

    static Rect Around(Vector3 center, Vector2 size) => Rect.Around(new(center.X, center.Z), size).Grow(-BoundMargin);
    /// <summary>
    /// Unlike Math.Clamp it does not throw when min exceeds max.
    /// </summary>
    static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;
}
