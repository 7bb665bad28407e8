namespace Brimwold.Engine;

public sealed partial class Clips
{
    readonly List<int[]> _layers = [];
    int[] _layerOfTarget = [];
    byte[] _moved = [];

    /// <summary>Clips that share a target lie in one layer; those of different layers can play at the same time. These are the targets of each.</summary>
    internal IReadOnlyList<int[]> Layers => _layers;

    internal int LayerOf(Clip clip) => clip.Moves.Count == 0 ? _layers.Count - 1 : _layerOfTarget[clip.Moves[0].Target];

    /// <summary>Whether any clip has keys for it.</summary>
    internal bool Moves(int target, Channel channel) => (_moved[target] >> (int)channel & 1) != 0;

    void FindLayers()
    {
        _moved = new byte[_targets.Count];
        var group = Enumerable.Range(0, _targets.Count).ToArray();
        foreach (var clip in _all)
            foreach (var move in clip.Moves)
            {
                _moved[move.Target] |= (byte)(1 << (int)move.Channel);
                int from = group[move.Target], to = group[clip.Moves[0].Target];
                for (int i = 0; i < group.Length; i++)
                    if (group[i] == from) group[i] = to;
            }
        _layerOfTarget = new int[_targets.Count];
        foreach (var layer in Enumerable.Range(0, _targets.Count).GroupBy(target => group[target]))
        {
            foreach (int target in layer) _layerOfTarget[target] = _layers.Count;
            _layers.Add([.. layer]);
        }
        // For clips that only tell events.
        _layers.Add([]);
    }
}
