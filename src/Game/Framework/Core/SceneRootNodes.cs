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

    /// <summary>What lies here is drawn over everything else, at its place on the screen.</summary>
    public Node GetCoinFlyRoot()
    {
        if (!_coins.Alive()) Get(ref _coins, "CoinFly").Add<Canvas>().Order = 9999;
        return _coins!;
    }

    static Node Get(ref Node? node, string name) => node.Alive() ? node : node = new Node(name);
}
