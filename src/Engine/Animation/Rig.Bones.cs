using System.Numerics;

namespace Brimwold.Engine;

public sealed partial class Rig
{
    Pose? _pose;
    Matrix3x2[] _bones = [];

    string? _loaded;

    /// <summary>The bones stand as the tracks say.</summary>
    bool _posed;
    bool _inBattle;
    float _scale = 1;

    internal Clips? Clips => Load()?.Clips;

    /// <summary>From each bone to the figure, y up.</summary>
    ReadOnlySpan<Matrix3x2> Bones
    {
        get
        {
            if (!_posed) Stand();
            return _bones;
        }
    }

    /// <summary>Takes a pose from outside, while no track plays.</summary>
    internal void Show(Pose pose)
    {
        _pose = pose;
        _posed = false;
    }

    protected override void OnEnable()
    {
        _inBattle = !Canvases.Hold(Node);
        _scale = _inBattle ? 1 / WorldUnit : 1;
        Load();
        if (!_ledByCode && Animation is { Length: > 0 } first) Begin(first, null, 0);
        Animators.Add(this);
    }

    protected override void OnDisable() => Animators.Remove(this);

    Skeleton? Load()
    {
        if (_loaded == Figure) return _skeleton;
        _loaded = Figure;
        Clear();
        _skeleton = Skeleton.Get(Figure);
        _pose = _skeleton == null ? null : new Pose(_skeleton.Bones.Count);
        _bones = new Matrix3x2[_skeleton?.Bones.Count ?? 0];
        _posed = false;
        return _skeleton;
    }

    void Stand()
    {
        _posed = true;
        if (_skeleton == null || _pose == null) return;
        bool rested = false;
        foreach (var entry in _tracks)
        {
            if (entry == null) continue;
            if (!rested) _pose.Rest();
            rested = true;
            entry.Clip.Apply(entry.Head.Time, _pose);
        }
        var all = _skeleton.Bones;
        foreach (int i in _skeleton.ParentsFirst)
        {
            var bone = all[i];
            var joint = bone.Joint + new Vector2(_pose[i, Channel.X], _pose[i, Channel.Y]);
            if (bone.Parent >= 0) joint -= all[bone.Parent].Joint;
            // The file counts y down and turns to the right.
            var (sin, cos) = MathF.SinCos(_pose[i, Channel.R] * (-MathF.PI / 180));
            float sx = _pose[i, Channel.Sx], sy = _pose[i, Channel.Sy];
            var place = new Matrix3x2(cos * sx, sin * sx, -sin * sy, cos * sy, joint.X, -joint.Y);
            _bones[i] = bone.Parent < 0 ? place : place * _bones[bone.Parent];
        }
    }
}
