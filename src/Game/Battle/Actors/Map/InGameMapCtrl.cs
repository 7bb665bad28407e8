using System.Numerics;

namespace Brimwold;

/// <summary>The ground of a mission, its walls and what stands on it.</summary>
public sealed partial class InGameMapCtrl : Component
{
    /// <summary>Null when there is no battle.</summary>
    public static InGameMapCtrl? Instance { get; private set; }

    /// <summary>Size of one tile of the ground on which one can walk.</summary>
    public float WalkableWidth { get; private set; }
    public float WalkableHeight { get; private set; }

    /// <summary>Closed by walls above and below, or left and right; else the ground repeats for ever.</summary>
    public bool LockUD { get; private set; }
    public bool LockLR { get; private set; }

    public void SetMission(MissionRow row) { }

    /// <summary>The nearest place on the map.</summary>
    /// <param name="wallArea">The walls count as ground.</param>
    public Vector3 CorrectValuablePosInMap(Vector3 pos, bool wallArea) => pos;

    public bool ContainValuablePosInMap(Vector3 pos, bool wallArea) => true;

    protected override void Wake() => Instance = this;
    protected override void OnDestroy() => Instance = null;
}
