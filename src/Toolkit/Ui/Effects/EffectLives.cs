using System.Numerics;

namespace Brimwold;

/// <summary>Effects of the interface that last for a time, or end together.</summary>
public static class EffectLives
{
    extension(GameResourcesMgr manager)
    {
        /// <summary>Who has gone by itself may be shown for somebody else, and stays.</summary>
        public void PushEffectLife(EffectLifeCtrl ctrl)
        {
            if (manager._effectLifes.Contains(ctrl)) manager.Push(ctrl.Effect);
        }

        public Node? PullEffectLife(int id, Vector3 position, float time)
        {
            var effect = manager.PullEffectLife(id, time);
            if (effect != null) effect.Position = position;
            return effect;
        }

        /// <summary>It ends at the latest with <see cref="PushAllMapLifes"/>.</summary>
        public Node? PullEffectMapLife(int id, float time)
        {
            var effect = manager.PullEffectLife(id, time);
            if (effect != null) MapLifes.Instance.All.Add(manager._effectLifes[^1]);
            return effect;
        }

        public void PushAllMapLifes()
        {
            foreach (var life in MapLifes.Instance.All) manager.PushEffectLife(life);
            MapLifes.Instance.All.Clear();
        }

        /// <summary>All effects that are shown end; those in the pool stay.</summary>
        public void Clear()
        {
            GLog.Log("{0}.Clear", manager.GetType().Name);
            manager._effectLifes.Clear();
            QevGame.Node.DestroyEffectParent();
        }
    }

    extension(GameResource_Effect effects)
    {
        public void DeInit() => QevGame.Node.DestroyEffectParent();
    }

    /// <summary>The timed effects that end together.</summary>
    sealed class MapLifes : CInstance<MapLifes>
    {
        public readonly List<EffectLifeCtrl> All = [];
    }

    extension(EffectLifeCtrl life)
    {
        /// <summary>Counts from now on.</summary>
        public void SetMaxTime(float time) => (life._maxTime, life._time) = (time, 0);
    }
}
