namespace Brimwold;

/// <summary>
/// Effects of the interface by their id, from the pool and back. The name of an effect's node is its id: with another name it does not
/// find its way back.
/// </summary>
public sealed class GameResource_Effect
{
    public void Init() => QevGame.Node.CreateEffectParent();

    /// <summary>Null when there is no such effect.</summary>
    public Node? Pull(int objId)
    {
        if (QevGame.Pool.PullLRUObject<Node>(PoolId.Effect, objId) is not { } effect) return null;
        effect.Name = $"{objId}";
        // It begins when it is in its place, not before.
        effect.Active = false;
        GameTools.SetParentNormal(effect, QevGame.Node.GetEffectParent());
        effect.Active = true;
        return effect;
    }

    public void Push(Node? o)
    {
        if (!o.Alive()) return;
        if (!int.TryParse(o.Name, out int id)) GLog.LogError("EffectMgr.Push name:[{0}] can not try parse int.", o.Name);
        QevGame.Pool.PushLRUObject(PoolId.Effect, id, o);
    }
}
