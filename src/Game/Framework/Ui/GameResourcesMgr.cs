using System.Numerics;

namespace Brimwold;

/// <summary>Shows effects by their id, for a time or until they are given back.</summary>
public sealed class GameResourcesMgr : SingleClass<GameResourcesMgr>, IUpdate
{
    readonly List<EffectLifeCtrl> m_effectLifes = [];
    readonly GameResource_Effect m_effect = new();

    public override bool Init(int moduleType)
    {
        GLog.Log("{0}.Init", GetType().Name);
        m_effect.Init();
        return base.Init(moduleType);
    }

    public void Clear()
    {
        GLog.Log("{0}.Clear", GetType().Name);
        m_effectLifes.Clear();
        m_effect.DeInit();
    }

    /// <summary>Null when there is no such effect.</summary>
    public Node? Pull(int id) => m_effect.Pull(id);

    public void Push(Node? o)
    {
        // It may have ended by itself before its time.
        int life = m_effectLifes.FindIndex(one => one.Effect == o);
        if (life >= 0) m_effectLifes.RemoveAt(life);
        m_effect.Push(o);
    }

    /// <summary>It goes back by itself after so many seconds.</summary>
    public Node? PullEffectLife(int id, float time) => Pull(id, time, isMapLife: false);

    public Node? PullEffectLife(int id, Vector3 position, float time)
    {
        var effect = PullEffectLife(id, time);
        if (effect != null) effect.Position = position;
        return effect;
    }

    /// <summary>The same, but it ends at the latest with <see cref="PushAllMapLifes"/>.</summary>
    public Node? PullEffectMapLife(int id, float time) => Pull(id, time, isMapLife: true);

    public void PushAllMapLifes()
    {
        foreach (var life in m_effectLifes.ToArray())
            if (life.IsMapLife) Push(life.Effect);
    }

    public override void OnUpdate(float deltaTime)
    {
        for (int i = m_effectLifes.Count - 1; i >= 0; i--)
            if (m_effectLifes[i].OnUpdate(deltaTime)) Push(m_effectLifes[i].Effect);
    }

    Node? Pull(int id, float time, bool isMapLife)
    {
        var effect = Pull(id);
        if (effect != null) m_effectLifes.Add(new(effect, time, isMapLife));
        return effect;
    }
}
