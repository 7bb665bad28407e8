using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// An animated figure, in the interface and in the battle alike. The origin of its node is the ground between its feet; it faces
/// right, and left when its node is turned half round. While it is hidden it stands still.
/// </summary>
public sealed partial class Rig : FigureView, IAnimated
{
    /// <summary>Name of the figure below rigs/.</summary>
    public string Figure
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsOn) BeginFirst();
        }
    } = "";

    /// <summary>Null shows what belongs to no skin, or to "Default".</summary>
    public string? Skin { get; set; }

    /// <summary>Begins whenever the node becomes active, until code plays something.</summary>
    public string? Animation { get; set; }

    /// <summary>Of all tracks.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game is paused. In the interface it does unless told otherwise.</summary>
    public bool? Unscaled { get; set; }

    public bool HasSkin(string name) => Load()?.Skins.Contains(name) == true;

    /// <summary>Where a bone is in the world; the node itself when there is no such bone.</summary>
    public Vector3 PlaceOf(string bone) => Node.ToWorld(ToNode(Find(bone).Translation * Scale));

    /// <summary>Puts a child of this node to a bone, turned and scaled with it.</summary>
    internal void Hold(Node child, string bone)
    {
        var m = Find(bone);
        float turn = MathF.Atan2(m.M12, m.M11), wide = new Vector2(m.M11, m.M12).Length(), high = wide == 0 ? 0 : m.GetDeterminant() / wide;
        child.LocalPosition = ToNode(m.Translation * Scale);
        child.LocalRotation = Quaternion.CreateFromAxisAngle(InBattle ? -Vector3.UnitY : Vector3.UnitZ, turn);
        child.LocalScale = InBattle ? new(wide, 1, high) : new(wide, high, 1);
    }

    Matrix3x2 Find(string bone) => Load()?.IndexOf(bone) is >= 0 and var index ? Bones[index] : Matrix3x2.Identity;

    /// <summary>In the battle figures lie on the ground: what is up for them is z.</summary>
    Vector3 ToNode(Vector2 point) => InBattle ? new(point.X, 0, point.Y) : new(point, 0);
}
