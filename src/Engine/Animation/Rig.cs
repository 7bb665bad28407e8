using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// An animated figure, in the interface and in the battle alike. The origin of its node is the ground between its feet; it faces
/// right, and left when its node is turned half round. While it is hidden it stands still.
/// </summary>
public sealed partial class Rig : Drawable, IAnimated
{
    /// <summary>Figure units in one unit of the world.</summary>
    public const float WorldUnit = 63.5f;

    Skeleton? _skeleton;

    /// <summary>Name of the figure below rigs/.</summary>
    public string Figure
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsOn) Load();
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

    /// <summary>0 = itself, 1 = a plain shape in <see cref="FlashColor"/>.</summary>
    public float Flash { get; set; }
    public Color FlashColor { get; set; } = Color.White;

    public bool HasSkin(string name) => Load()?.Skins.Contains(name) == true;

    /// <summary>Where a bone is in the world; the node itself when there is no such bone.</summary>
    public Vector3 PlaceOf(string bone)
    {
        int index = Load()?.IndexOf(bone) ?? -1;
        var point = index < 0 ? default : Bones[index].Translation * _scale;
        return Node.ToWorld(_inBattle ? new(point.X, 0, point.Y) : new(point, 0));
    }

    protected internal override void Draw(Painter painter, in Place place) { }
}
