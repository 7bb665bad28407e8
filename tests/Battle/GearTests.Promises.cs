namespace Brimwold.Game.Tests;

// What the lines on the pieces mean.
public sealed partial class GearTests
{
    /// <param name="n">The numbers in the line.</param>
    bool Holds(string line, float[] n, int piece) => line switch
    {
        "Raises its damage by #%." => Near(1 + n[0] / 100, Gain(() => Shot().Ap)),
        "Fires # more shot." or "Fires # more pellet." or "Throws # more flare." or "Adds # more sweep." => Near(n[0], Gain(ClipSize, isSum: true)),
        "Reloads #% faster." or "Throws #% faster." or "Swings #% faster." => Near(1 - n[0] / 100, Gain(ReloadTime)),
        "Swings #% wider." or "Makes everything you fire #% bigger." => Near(1 + n[0] / 100, Gain(() => Shot().ShapeRate)),

        "Raises attack by #%." => Near(1 + n[0] / 100, Gain(Attack)),
        "Raises health by #%." => Near(1 + n[0] / 100, Gain(() => Hero.MaxHp)),
        "Makes you #% faster." => Near(1 + n[0] / 100, Gain(Speed)),
        "Takes #% off every hit." => Near(1 - n[0] / 100, Gain(Hurt)),
        "Raises critical chance by #%." => Near(n[0], Gain(Stats.GetCritProb, isSum: true)),
        "Adds a #% chance of super-critical hits." => Near(n[0], Gain(Stats.GetSuperCritProb, isSum: true)),
        "Raises critical damage by #%." => Near(n[0] / 100, Gain(() => Hit(Nightcap, isCritical: true) / Hit(Nightcap), isSum: true)),
        "Hits elites and bosses #% harder." => Near(1 + n[0] / 100, Hit(Bruiser) / Hit(Nightcap)),
        "Brings #% more experience." => Near(1 + n[0] / 100, Gain(Learn)),
        "Makes all healing #% stronger." => Near(1 + n[0] / 100, Gain(() => Healed(() => Heal(HealSource.Skill)))),
        "Makes roast legs heal # more." => Near(n[0], Gain(() => Heal(HealSource.Meat), isSum: true)),
        "Heals #% at each level-up." => Do(() => Hurt()) && Near(n[0] / 100, Healed(() => Hero.AddExp(Hero.ExpNeeded + 1))),
        "Heals #% every # seconds." => Heals(n[0], every: n[1]),

        "Makes your first supply #% stronger." => Near(1 + .08f * (1 + n[0] / 100), Change(Attack, () => LearnAll(11011, 11031)))
            && Near((1 + .4f * (1 + n[0] / 100)) / (1 + .08f * (1 + n[0] / 100)), Change(Attack, () => LearnAll(11012, 11013, 11014, 11015))),
        "Makes your last supply #% stronger too." => Near(1 + .06f * (1 + n[0] / 100), Change(Speed, () => LearnAll(11011, 11031))),

        "Heals #% every # seconds after an elite, until you are hit." => Healed(() => Wait(6)) == 0 && Do(KillElite) && Heals(n[0], every: n[1]) && Hurt() > 0 && Healed(() => Wait(6)) == 0,
        "Adds #% attack after an elite, until you are hit." => LastsUntilHit(Attack, 1 + n[0] / 100),
        "Makes you #% faster after an elite, until you are hit." => LastsUntilHit(Speed, 1 + n[0] / 100),
        "Attacks #% faster meanwhile." => LastsUntilHit(ReloadTime, 1 - n[0] / 100),
        "Gives a shield for each elite, # at most." => GivesShields(KillElite, n[0]),
        "Adds #% attack for # seconds when a shield breaks." => Do(KillElite) && Lasts(n[1], Attack, 1 + n[0] / 100, () => Hurt()),

        "Adds #% attack for every # kills, ten times." => GrowsTenTimes(Attack, n[0] / 100, () => Kill(n[1])),
        "Attacks #% faster for every # kills, ten times." => GrowsTenTimes(ReloadTime, -n[0] / 100, () => Kill(n[1])),
        "Makes you #% faster for each roast leg, ten times." => GrowsTenTimes(Speed, n[0] / 100, () => Heal(HealSource.Meat)),
        "Heals #% for every # kills." => Healed(() => Kill(n[1] - 1)) == 0 && Near(n[0] / 100, Healed(() => Kill(1))) && Near(n[0] / 100, Healed(() => Kill(n[1]))),
        "Gives a shield for every # kills, # at most." => GivesShields(() => Kill(n[0]), n[1]),
        "Keeps you safe for # seconds when a shield breaks." => Do(() => Kill(200)) && Do(() => Hurt()) && IsSafe(n[0]),
        "Speeds you up for # seconds every # kills." => Do(() => Kill(n[1] - 1)) && Lasts(n[0], Speed, null, () => Kill(1)),
        "Takes #% off every hit while you are fast." => Near(1 - n[0] / 100, Change(Hurt, () => Kill(30))) && Near(1 - n[0] / 100, Hurt(DamageSource.Collision) / Blow),
        "Adds #% attack for # seconds after a kill." => Lasts(n[1], Attack, 1 + n[0] / 100, () => Kill(1)),
        "Drops confetti bombs where monsters fall, every # seconds." => Answers(n[0], () => Kill(1)),

        "Stops the first shot, and #% less of each one after." => Enumerable.Range(0, 10).All(i => Near(i * n[0] / 100, Hurt(DamageSource.Bullet) / Blow)),
        "Answers the first # shots with # sparks each." =>
            Enumerable.Range(0, (int)n[0]).All(_ => Fired(() => Hurt(DamageSource.Bullet)) == n[1]) && Fired(() => Hurt(DamageSource.Bullet)) == 0,
        "Flashes at attackers, every # seconds." => Answers(n[0], () => Hurt()),
        "Takes #% off further hits for # seconds." => Near(1, Hurt() / Blow) && Near(1 - n[0] / 100, Hurt() / Blow) && Do(() => Wait(n[1] + .1f)) && Near(1, Hurt() / Blow),
        "Makes you #% faster above half health." => Near(1 / (1 + n[0] / 100), Change(Speed, Weaken)),
        "Takes #% off every hit below half health." => Near(1 - n[0] / 100, Change(Hurt, Weaken)),

        "Revives you once with #% health." => Do(Fall) && Near(n[0] / 100, Hero.GetHpPercent()) && Do(Fall) && Hero.IsDead,
        "Adds #% attack after reviving, and some speed." => Speed() is var slow && Near(1 + n[0] / 100, Change(Attack, Fall)) && Speed() > slow,
        "Holds off the last blow for # seconds." => Do(Strike) && !Hero.IsDead && IsSafe(n[0]) && Do(Strike) && Hero.IsDead,

        "Turns healing into a wave of light." => Wave() > 0,
        "Makes the wave twice as strong." => Near(2, Wave() / Before(piece, Wave)),
        "Raises critical chance by #%; critical hits itch." => Near(n[0], Gain(Stats.GetCritProb, isSum: true)) && Itch() > 0,
        "Makes the itch twice as bad." => Near(2, Itch() / Before(piece, Itch)),

        "Sets off a burst every # paces." => Near(n[0], PacesForBurst()) && Near(n[0], PacesForBurst()),
        "Speeds you up for # seconds after each burst." => Lasts(n[0], Speed, null, () => PacesForBurst()),
        "Heals #% for every # seconds of walking." => Healed(() => Wait(n[1])) == 0 && Near(n[0] / 100, Healed(() => Walk(n[1]))),
        _ => false,
    };
}
