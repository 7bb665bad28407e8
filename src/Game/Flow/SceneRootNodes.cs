using System.Numerics;

namespace Brimwold;

/// <summary>The nodes below which effects, sounds and flying items live; made when they are first asked for.</summary>
public sealed class SceneRootNodes : CInstance<SceneRootNodes>
{
    static Node? _sounds;
    Node? _effects, _coins;

    /// <summary>Effects here are drawn over all windows; most are moved into one.</summary>
    public Node GetEffectParent()
    {
        if (!_effects.Alive()) Get(ref _effects, "EffectParent").Add<Canvas>().Order = 1000;
        return _effects!;
    }

    /// <summary>Always a new one; the old one goes with all that is on it.</summary>
    public void CreateEffectParent()
    {
        DestroyEffectParent();
        GetEffectParent();
    }

    public void DestroyEffectParent()
    {
        if (_effects.Alive()) _effects.DestroyNow();
        _effects = null;
    }

    public Node GetSoundParent() => GetSoundNode();
    public static Node GetSoundNode() => Get(ref _sounds, "SoundNode");

    public Node GetCoinFlyRoot()
    {
        if (_coins.Alive()) return _coins;
        var root = Get(ref _coins, "CoinFly");
        root.Position = new Vector3(0, 0, -20000);
        return root;
    }

    static Node Get(ref Node? node, string name) => node.Alive() ? node : node = new Node(name);
}
