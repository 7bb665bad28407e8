namespace Brimwold;

/// <summary>Shows effects by their id, for a time or until they are given back.</summary>
public sealed class GameResourcesMgr : SingleClass<GameResourcesMgr>, IUpdate
{
    internal readonly List<EffectLifeCtrl> _effectLifes = [];
    readonly GameResource_Effect _effect = new();

    public override bool Init(int moduleType)
    {
        GLog.Log("{0}.Init", GetType().Name);
        _effect.Init();
        return base.Init(moduleType);
    }

    /// <summary>Null when there is no such effect.</summary>
    public Node? Pull(int id) => _effect.Pull(id);

    public void Push(Node? o)
    {
        // It may have ended by itself before its time.
        int life = _effectLifes.FindIndex(one => one.Effect == o);
        if (life >= 0) _effectLifes.RemoveAt(life);
        _effect.Push(o);
    }

    /// <summary>It goes back by itself after so many seconds.</summary>
    public Node? PullEffectLife(int id, float time)
    {
        var effect = Pull(id);
        if (effect != null) _effectLifes.Add(new(effect, time));
        return effect;
    }

    public override void OnUpdate(float deltaTime)
    {
        for (int i = _effectLifes.Count - 1; i >= 0; i--)
            if (_effectLifes[i].OnUpdate(deltaTime)) Push(_effectLifes[i].Effect);
    }
}
