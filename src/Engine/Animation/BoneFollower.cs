namespace Brimwold.Engine;

/// <summary>Holds its node on a bone of its parent's <see cref="Rig"/>, turned and scaled with it: weapons hang there.</summary>
public sealed class BoneFollower : Component
{
    public string Bone { get; set; } = "";

    protected override void LateUpdate() => Node.Parent?.Get<Rig>()?.Hold(Node, Bone);
}
