using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Where a node is. Interface: x right, y up, in design units. Battle: x right, z up the screen, y the height over the ground.
/// </summary>
public sealed partial class Node
{
    Vector3 _position, _scale = Vector3.One;
    Quaternion _rotation = Quaternion.Identity;
    Matrix4x4 _world;
    bool _worldKnown;

    public Vector3 LocalPosition
    {
        get => _position;
        set
        {
            Box?.MovedTo(value);
            Place(value);
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set { _rotation = value; MoveWorld(); }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set { if (_scale == value) return; _scale = value; MoveWorld(); }
    }

    /// <summary>Turned about z, in degrees to the left.</summary>
    public float LocalTurn
    {
        get => MathF.Atan2(2 * (_rotation.W * _rotation.Z + _rotation.X * _rotation.Y), 1 - 2 * (_rotation.Y * _rotation.Y + _rotation.Z * _rotation.Z)) * (180 / MathF.PI);
        set => LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * (MathF.PI / 180));
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Parent.Inverse());
    }

    /// <summary>Where it stands in the battle: x is x, y is z. The height stays as it is.</summary>
    public Vector2 Ground
    {
        get => Position is var at ? new(at.X, at.Z) : default;
        set => Position = new(value.X, Position.Y, value.Y);
    }

    /// <summary>Turned where it lies in the battle, in degrees to the left.</summary>
    public float GroundTurn
    {
        get => MathF.Atan2(_rotation.Y, _rotation.W) * (-360 / MathF.PI);
        set => LocalRotation = Quaternion.CreateFromAxisAngle(-Vector3.UnitY, value * (MathF.PI / 180));
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _rotation : Quaternion.Normalize(Parent.Rotation * _rotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Conjugate(Parent.Rotation) * value);
    }

    /// <summary>From the node's own space to the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (_worldKnown) return _world;
            _world = Matrix4x4.CreateScale(_scale);
            if (!_rotation.IsIdentity) _world *= Matrix4x4.CreateFromQuaternion(_rotation);
            _world.Translation = _position;
            if (Parent != null) _world *= Parent.World;
            _worldKnown = true;
            return _world;
        }
    }

    /// <summary>Normal placement below a parent: at its place, not turned, size 1.</summary>
    public void ResetPlace()
    {
        LocalPosition = Vector3.Zero;
        LocalRotation = Quaternion.Identity;
        LocalScale = Vector3.One;
        if (Box != null) Box.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>From a point of this node's space to the world.</summary>
    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    /// <summary>From a point of the world to this node's space.</summary>
    public Vector3 ToLocal(Vector3 world) => Vector3.Transform(world, Inverse());

    Matrix4x4 Inverse() => Matrix4x4.Invert(World, out var inverse) ? inverse : Matrix4x4.Identity;

    /// <summary>Sets the position without telling the box: for the layout itself.</summary>
    internal void Place(Vector3 value)
    {
        if (_position == value) return;
        _position = value;
        MoveWorld();
    }

    void PlaceInWorld(in Matrix4x4 world)
    {
        var local = Parent == null ? world : world * Parent.Inverse();
        if (!Matrix4x4.Decompose(local, out var scale, out var rotation, out var position)) (scale, rotation, position) = (_scale, _rotation, local.Translation);
        LocalScale = scale;
        LocalRotation = rotation;
        LocalPosition = position;
    }

    void MoveWorld()
    {
        if (!_worldKnown) return;
        _worldKnown = false;
        foreach (var child in _children) child.MoveWorld();
    }
}
