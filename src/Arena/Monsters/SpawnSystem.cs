using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Keeps the street as full as the hour wants it. Monsters come from just outside the picture.</summary>
sealed class SpawnSystem(Battle battle) : IEntitySystem
{
    /// <summary>Seconds between two groups, and the share of those who are missing that comes with each.</summary>
    const float Pause = .5f, Share = .2f;
    const float ElitePause = 45;

    /// <summary>How far outside of the picture they begin, and how far behind the hero forgets them.</summary>
    const float Near = 1, Far = 5;

    float _wait, _eliteWait = ElitePause;

    public void Update(float seconds)
    {
        if (battle.Hero.IsDown) return;
        battle.Clock += seconds;
        _eliteWait -= seconds;
        _wait -= seconds;
        if (_wait > 0) return;
        _wait = Pause;
        Overtake();
        var wave = Wave.At(battle.Clock);
        for (int n = (int)MathF.Ceiling((wave.Most - battle.Monsters.Count) * Share); n > 0; n--) Enter(wave.Kinds[Rand.Int(0, wave.Kinds.Length)]);
        if (_eliteWait > 0) return;
        _eliteWait = ElitePause;
        Enter(MonsterKind.Bruiser);
    }

    void Enter(MonsterKind kind)
    {
        // The later the night, the harder they are to put to bed.
        float minutes = battle.Clock / 60, strength = 1 + .4f * minutes + .08f * minutes * minutes;
        Monster.Enter(battle, kind, Outside(), strength);
    }

    /// <summary>Whoever was left far behind turns up again at another side.</summary>
    void Overtake()
    {
        var field = Camera.Current!.View.Grow(Far);
        foreach (var monster in battle.Monsters)
        {
            var body = battle.World.Get<Monster>(monster).Body;
            if (!field.Contains(body.Place)) body.Enter(Outside());
        }
    }

    /// <summary>Anywhere round the picture.</summary>
    static Vector2 Outside()
    {
        var view = Camera.Current!.View.Grow(Near + Rand.Float(0, 3));
        float along = Rand.Float(0, 2 * (view.Width + view.Height));
        if (along < 2 * view.Width) return new(view.X + along % view.Width, along < view.Width ? view.Y : view.Top);
        along -= 2 * view.Width;
        return new(along < view.Height ? view.X : view.Right, view.Y + along % view.Height);
    }
}
