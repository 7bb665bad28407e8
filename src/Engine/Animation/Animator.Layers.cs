using System.Numerics;

namespace Brimwold.Engine;

public sealed partial class Animator
{
    /// <summary>States that share nodes: one of them plays at a time.</summary>
    sealed class Layer(int[] targets)
    {
        public readonly int[] Targets = targets;
        public Clip? Clip;
        public Playhead Head;

        /// <summary>Counts the states that began, so that one that is replaced from its own event stops.</summary>
        public int Begun;
    }

    /// <summary>How a node stood before anything moved it.</summary>
    readonly record struct Stand(Vector3 Position, Vector3 Scale, float Turn, float Alpha);

    // Copies of a node that is in motion have to know as well how it stood before.
    [Kept] Clips? _bound;
    [Kept] Node?[] _nodes = [];
    [Kept] Stand[] _stands = [];

    Layer[] _layers = [];
    Pose _pose = new(0);

    void Begin(string state, float part)
    {
        Bind();
        if (_bound?.Find(state) is not { } clip)
        {
            Log.Warning($"{Node}: there is no state \"{state}\"");
            return;
        }
        var layer = _layers[_bound.LayerOf(clip)];
        layer.Clip = clip;
        layer.Head = new Playhead(clip, clip.Loops, Math.Clamp(part, 0, 1) * clip.Length);
        layer.Begun++;
        Show(layer);
    }

    void Advance(Layer layer, float delta)
    {
        // Whoever stands at the end lets go: code may move the nodes now.
        if (layer.Clip == null || layer.Head.IsOver) return;
        layer.Head.Run(delta);
        int begun = layer.Begun;
        while (layer.Head.Next(out var name))
        {
            if (name != null) Happened?.Invoke(name);
            if (layer.Begun != begun || !IsOn) return;
        }
        Show(layer);
    }

    void Show(Layer layer)
    {
        foreach (int target in layer.Targets) Rest(target);
        layer.Clip!.Apply(layer.Head.Time, _pose);
        if (_nodes.Length == 0) Get<Rig>()?.Show(_pose);
        else
            foreach (int target in layer.Targets) Move(target);
    }

    void Rest(int target)
    {
        _pose.Rest(target);
        if (_nodes.Length > 0) _pose[target, Channel.A] = _stands[target].Alpha;
    }

    /// <summary>Writes a pose to a node, but only what some state moves: the rest belongs to others.</summary>
    void Move(int target)
    {
        if (!_nodes[target].Alive()) return;
        var node = _nodes[target]!;
        ref readonly var stand = ref _stands[target];
        float Now(Channel channel) => _pose[target, channel];
        bool Moves(Channel channel) => _bound!.Moves(target, channel);

        if (Moves(Channel.X) || Moves(Channel.Y))
        {
            var by = new Vector2(Now(Channel.X), Now(Channel.Y));
            if (node.Box is { } box) box.Shift = by;
            else node.LocalPosition = stand.Position + new Vector3(by, 0);
        }
        if (Moves(Channel.R)) node.LocalTurn = stand.Turn + Now(Channel.R);
        if (Moves(Channel.Sx) || Moves(Channel.Sy)) node.LocalScale = stand.Scale * new Vector3(Now(Channel.Sx), Now(Channel.Sy), 1);
        if (Moves(Channel.A)) node.GetOrAdd<Group>().Alpha = Now(Channel.A);
    }

    void Bind()
    {
        if (Known is not { } clips || clips == _bound && _layers.Length > 0) return;
        if (clips != _bound) FindNodes(clips);
        _layers = [.. clips.Layers.Select(targets => new Layer(targets))];
        _pose = new Pose(clips.Targets.Count);
        for (int i = 0; i < _pose.Targets; i++) Rest(i);
    }

    void FindNodes(Clips clips)
    {
        _bound = clips;
        _nodes = Clips == null ? [] : [.. clips.Targets.Select(name => name == "." ? Node : Node.FindBelow(name))];
        _stands = [.. _nodes.Select(node => node == null ? default : new Stand(node.LocalPosition, node.LocalScale, node.LocalTurn, node.Get<Group>()?.Alpha ?? 1))];
        for (int i = 0; i < _nodes.Length; i++)
            if (_nodes[i] == null) Log.Error($"{Node}: there is no \"{clips.Targets[i]}\" below it to animate");
    }
}
