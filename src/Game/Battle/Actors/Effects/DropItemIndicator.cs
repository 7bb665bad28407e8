namespace Brimwold;

/// <summary>Stands near the edge of the picture and points to a drop outside of it.</summary>
public sealed class DropItemIndicator : Component
{
    public Node DirectionTransform = null!;

    /// <param name="angle">Degrees to the left from straight to the right.</param>
    public void SetDirectionAngle(float angle) => DirectionTransform.LocalTurn = angle;
}
