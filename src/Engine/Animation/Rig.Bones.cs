/*
 * Turns what the tracks play into bone matrices and draws the figure's parts with them. Load
 * compares Figure with the name loaded last and, when they differ, drops the tracks and replaces
 * skeleton, pose and matrices together, so that their sizes match. Matrices are worked out only
 * when Bones is read while _posed is false, so whatever changes the pose has to clear that flag.
 */
using System.Numerics;

namespace Brimwold.Engine;

public sealed partial class Rig
{
    string? _loaded;
    Skeleton? _skeleton;
    Pose? _pose;
    Matrix3x2[] _bones = [];

    /// <summary>The bones stand as the tracks say.</summary>
    bool _posed;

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

    /// <summary>Takes a pose from outside, in place of what plays.</summary>
    internal void Show(Pose pose)
    {
        // An edited figure may have other bones by now.
        if (pose.Targets != _bones.Length) return;
        Clear();
        // Held, not copied: a track that plays later writes into the caller's object.
        _pose = pose;
        _posed = false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        BeginFirst();
        Animators.Add(this);
    }

    protected override void OnDisable() => Animators.Remove(this);

    /// <summary>A content file was edited: perhaps one of this figure.</summary>
    internal void Refresh(string file)
    {
        if (_skeleton == null || System.IO.Path.ChangeExtension(file, null) != _skeleton.Path) return;
        // Noted first, because the first Begin loads the figure anew and that clears the tracks.
        // Each animation starts again from its beginning.
        var playing = Array.ConvertAll(_tracks, entry => entry?.Name);
        _loaded = null;
        for (int i = 0; i < playing.Length; i++)
            if (playing[i] is { } name) Begin(name, null, i);
    }

    private protected override (IDrawnFigure?, string?) Subject => (Load(), Skin);

    protected internal override void Draw(Painter painter, in Place place)
    {
        var parts = Pieces(painter, place, out var whole);
        if (parts.Length == 0) return;
        float clear = place.Alpha * Color.A;
        // Overlapping parts would show through one another, so they are drawn solid and faded once
        // as a whole; if BeginWhole declines, each part takes the alpha itself.
        bool fades = clear < 1 && painter.BeginWhole();
        var paint = Paint with { Color = Color.WithAlpha(fades ? 1 : clear) };
        var bones = Bones;
        for (int i = 0; i < parts.Length; i++)
        {
            float alpha = _pose![i, Channel.A];
            if (parts[i] is { } part && alpha > 0) painter.Quad(part.Region, part.Area, new Place(bones[i] * whole, Math.Min(alpha, 1)), paint);
        }
        if (fades) painter.EndWhole(clear);
    }

    void BeginFirst()
    {
        Load();
        // Not Play, which would set _ledByCode and prevent this start the next time.
        if (!_ledByCode && Animation is { Length: > 0 } first) Begin(first, null, 0);
    }

    Skeleton? Load()
    {
        if (_loaded == Figure) return _skeleton;
        // Set before the lookup, so a missing figure is not reported again at every call.
        _loaded = Figure;
        Clear();
        _skeleton = Skeleton.Get(Figure);
        if (_skeleton == null && Figure != "")
        {
            Log.Error($"{Node}: there is no figure \"{Figure}\"");
            _skeleton = Skeleton.Placeholder;
        }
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
            // Only once a track is found: with none, the last pose or the one from Show stays.
            if (!rested) _pose.Rest();
            rested = true;
            entry.Clip.Apply(entry.Head.Time, _pose);
        }
        _skeleton.Stand(_pose, _bones);
    }
}
