/*
 * Acts on the hero and the monsters and measures what comes of it, for the tests of what gear
 * does. Most helpers do one thing, let a few steps pass and return a number, such as health lost,
 * shots fired or harm done, which callers compare before and after a change. They need a battle
 * that Prepare has set up, since it hooks up the healing count and makes the hero strong. Helpers
 * that hurt the hero first wait until he can be hurt, and those that measure harm use a witness
 * with a great deal of health.
 */
using System.Numerics;

namespace Brimwold.Game.Tests;

// What happens to the hero, and what he does.
public sealed partial class GearTests
{
    /// <summary>
    /// Returns what HealedEvent reported, not the 10 asked for, so bonuses to healing show up.
    /// </summary>
    float Heal(HealSource source)
    {
        _healed = 0;
        Hero.RecoverHp(10, source);
        return _healed;
    }

    static float Learn()
    {
        float before = Hero.Exp;
        Hero.AddExp(1);
        return Hero.Exp - before;
    }

    static void LearnAll(params int[] ids) => Array.ForEach(ids, BattleManager.LearnSkill);

    static float ReloadTime()
    {
        // A step has to pass before the clip shows stats that have just changed.
        Steps(1);
        return Hero.MainWeaponClip.ReloadTime;
    }

    static float ClipSize()
    {
        Steps(1);
        return Hero.MainWeaponClip.ClipSize;
    }

    /// <summary>The next from his gun.</summary>
    static BulletStats Shot()
    {
        // Called only to delete the shots already in the air, so that the next one found is new.
        // It waits 600 steps at most and returns default stats if none comes.
        Fired(static () => { });
        for (int left = 600; left > 0; left--)
        {
            Steps(1);
            foreach (var shot in Shots) return World.Get<CBulletPropertyData>(shot).BulletStats;
        }
        return default;
    }

    /// <summary>Shots that come of it.</summary>
    static int Fired(Action happens)
    {
        // Old shots go first, so those found later come from the action. Only weapon ids above
        // FirstGear count, and only shots that exist when the action returns.
        foreach (var shot in Shots) World.Delete(shot);
        happens();
        int count = 0;
        foreach (var shot in Shots)
            if (World.Get<CBulletPropertyData>(shot).BulletStats.WeaponId > FirstGear) count++;
        return count;
    }

    static Query Shots => World.All.With<CBulletPropertyData>();

    static float Hurt() => Hurt(DamageSource.Bullet);

    /// <summary>What a blow takes.</summary>
    static float Hurt(DamageSource source)
    {
        // A blow during invincibility would take nothing and look like protection.
        AwaitDanger();
        float before = Hero.Hp;
        Hero.TakeDamage(Blow, 0, source);
        return before - Hero.Hp;
    }

    static void Weaken()
    {
        AwaitDanger();
        // From full health this leaves 40%, which is below half.
        Hero.TakeDamage((int)(.6f * Hero.MaxHp), 0, DamageSource.Bullet);
    }

    static void Strike()
    {
        AwaitDanger();
        Hero.TakeDamage(int.MaxValue, 0, DamageSource.Bullet);
    }

    /// <summary>Down, and maybe up again.</summary>
    static void Fall()
    {
        while (!Hero.IsDead) Strike();
        // Gives a revival time to happen. Whoever is still dead afterwards stays down.
        Wait(2);
    }

    static void AwaitDanger()
    {
        while (Hero.IsInvincible) Steps(1);
    }

    /// <summary>
    /// Looks shortly before and shortly after the end: for 3 seconds he must be safe at 2.8 and no
    /// longer at 3.2.
    /// </summary>
    static bool IsSafe(float seconds) =>
        Do(() => Wait(seconds - .2f)) && Hero.IsInvincible && Do(() => Wait(.4f)) && !Hero.IsInvincible;

    static void Kill(float count, int id = Nightcap)
    {
        // Marks them for destruction instead of fighting them. The one step below lets all these
        // deaths be dealt with together.
        for (int i = 0; i < count; i++) World.Get<CDestroy>(EntityFactory.CreateEntity(id, Beside, EntitySpawnKind.EnemyStone)!.Entity).Destroy = true;
        Steps(1);
    }

    static void KillElite()
    {
        // With 1 health left it falls to a real shot, so the kill goes through the usual damage.
        World.Get<CHp>(EntityFactory.CreateEntity(Bruiser, Away, EntitySpawnKind.EnemyStone)!.Entity).Value = 1;
        Shoot(Away);
    }

    static void Shoot(Vector3 place)
    {
        // A straight way without direction keeps the bullet in place, where it hits whoever stands
        // there.
        EntityFactory.CreateBullet(Pellet, AttributeSet.Create().Set(Stat.ApRoot, Strength), place, true, new BulletParam_Straight(default), 0, copyStats: false);
        // A great hit takes the battle's breath for some of them.
        Steps(6);
    }

    /// <summary>Somebody who can take a lot stands beside the hero, who has put his gun away.</summary>
    static Entity Call(int id = Nightcap)
    {
        // The gun may be gone already from an earlier call, so it is looked for first.
        if (WeaponManager.Instance.GetIds.Contains(Hero.MainWeaponClip.WeaponId)) WeaponManager.Instance.RemoveWeapon(Hero.MainWeaponClip.WeaponId);
        Fired(static () => { });
        var witness = EntityFactory.CreateEntity(id, Beside, EntitySpawnKind.EnemyStone)!.Entity;
        World.Get<CHp>(witness).Value = WitnessHealth;
        return witness;
    }

    /// <summary>What a shot takes, and what follows in so many seconds.</summary>
    static (float Harm, float Later) Hit(int id, bool isCritical, float seconds)
    {
        // Chances of 100 and 0 leave nothing to luck.
        Stats.Set(Stat.CritProb, isCritical ? 100 : 0).Set(Stat.SuperCritProb, 0);
        var witness = Call(id);
        Shoot(Beside);
        long hurt = World.Get<CHp>(witness).Value;
        Wait(seconds);
        long later = World.Get<CHp>(witness).Value;
        // The witness would otherwise stand in the way of the next measurement.
        World.Delete(witness);
        return (WitnessHealth - hurt, hurt - later);
    }

    static float Hit(int id, bool isCritical = false) => Hit(id, isCritical, 0).Harm;
    static float Itch() => Hit(Nightcap, true, 5).Later / Attack();

    /// <summary>Harm for each point that he is healed.</summary>
    float Wave()
    {
        var witness = Call();
        float amount = Heal(HealSource.Skill);
        Steps(5);
        return (WitnessHealth - World.Get<CHp>(witness).Value) / amount;
    }

    /// <summary>The same with the best piece of its family whose gear is another.</summary>
    float Before(int piece, Func<float> what)
    {
        // Ids that agree but for the last two digits are one family: 3020107 and 3020111 both give
        // 30201. The hero wears the other piece afterwards, so callers measure their own first, as
        // the left side of a division does.
        int gear = Equipment.Find(row => row.id == piece)!.weapon_id[0];
        Wear(Equipment.Last(row => row.id / 100 == piece / 100 && row.weapon_id.Length > 0 && row.weapon_id[0] != gear).id);
        return what();
    }

    static void Walk(float seconds)
    {
        Hero.SetMoveDirection(Vector3.UnitZ);
        // The extra .1 keeps a reward due at the very last moment from being missed.
        Wait(seconds + .1f);
        Hero.SetMoveDirection(default);
    }

    static float PacesForBurst()
    {
        var start = Hero.Position;
        Hero.SetMoveDirection(Vector3.UnitZ);
        // Goes step by step until a gear shot appears, for a minute at most. The next call starts
        // where this burst went off, so it measures a whole interval again.
        for (int left = 60 * 60; left > 0 && Fired(static () => Steps(1)) == 0; left--) { }
        Hero.SetMoveDirection(default);
        return MathF.Round(Vector3.Distance(start, Hero.Position));
    }

    /// <summary>Whom nothing brings back lies there, so that no run ends and opens its window.</summary>
    sealed class Sleep() : TaskItem_DeathBase(TaskDeathHandler.Death_GameOver + 1)
    {
        protected override void OnStart() { }
    }
}
