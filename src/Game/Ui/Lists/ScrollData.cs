using System.Numerics;

namespace Brimwold;

/// <summary>An item of a <see cref="ScrollIntCtrl{T}"/>, and the cell that shows it while it is near.</summary>
/// <param name="normalize">Where the list stands when this item is in the middle, from 0 to 1.</param>
/// <param name="normalize_range">The width of a cell on the same scale.</param>
public sealed class ScrollData<T>(int index, float normalize, float normalize_range, float minScale, float maxScale) where T : Component
{
    public readonly int index = index;
    public readonly float normalize = normalize;
    public T? one;

    /// <summary>Cells shrink with their distance from the middle.</summary>
    /// <returns>The scale; 0 without a cell.</returns>
    public float UpdateScale(float pos)
    {
        if (one == null) return 0;
        float away = normalize_range > 0 ? Math.Clamp(Math.Abs(normalize - pos) / normalize_range, 0, 1) : 0;
        float scale = maxScale - away * (maxScale - minScale);
        if (one.Node.LocalScale.X != scale) one.Node.LocalScale = new Vector3(scale);
        return scale;
    }

    public void SetFront() => one?.Node.MoveLast();
}
