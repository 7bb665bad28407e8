using System.Numerics;
using Proto.Common;

namespace Brimwold.Game.Tests;

// Ways to try a piece out.
public sealed partial class GearTests
{
    const int Nightcap = 11001, Bruiser = 20001, Pellet = 100111;

    /// <summary>So strong that fractions get lost nowhere.</summary>
    const int Health = 100_000, Strength = 10_000, Blow = 1000;
    const long WitnessHealth = 1_000_000_000;

    static readonly Vector3 Beside = new(2, 0, 0), Away = new(6, 0, 0);

    float _healed;

    static BattlePlayerState Hero => BattleManager.PlayerState!;
    static AttributeSet Stats => BattleUnitRegistry.PlayerStats;
    static EntityWorld World => BattleWorld.World;

    static float Attack() => Stats.GetAp();
    static float Speed() => Stats.GetMoveSpeed();

    /// <summary>Alone on the street with nothing but this and a gun.</summary>
    void Wear(params int[] pieces)
    {
        BattleManager.Leave();
        // No server is to hear of it.
        GameDataHub.Battle.ForgetReport();
        EquipManager.Instance.OnLoginWearUpdate([]);
        EquipManager.Instance.OnLoginEquipUpdate(pieces.Select(id => new EquipmentDto { RowId = (ulong)id, EquipId = (uint)id, Level = 1 }));
        EquipManager.Instance.OnLoginWearUpdate([.. EquipManager.WearPosParts.Values.Select(part => (ulong)pieces.FirstOrDefault(id => id / 10000 % 10 == part))]);
        Enter();
        Prepare();
    }

    void Prepare()
    {
        Steps(60);
        BattleManager.WaveManager!.SetStopFlushState(true);
        ItemWorld.World.Paused = true;
        foreach (var entity in World.All.With<CDestroy>().Without<CEntityPlayer>()) World.Delete(entity);
        BattleUnitRegistry.AddHeroModifierList([new(Stat.MaxHp, Health), new(Stat.Ap, Strength)]);
        BattleUnitRegistry.RefreshPlayerStats();
        Hero.DeathTask!.Add(new Sleep());
        Hero.HealedEvent += (_, amount) => _healed += amount;
    }

    static bool Near(float promised, float real) => MathF.Abs(promised - real) <= .002f * MathF.Abs(promised);

    static bool Do(Action act)
    {
        act();
        return true;
    }

    static void Wait(float seconds) => Steps((int)(seconds * 60));

    /// <summary>How much more it is than without what the piece gives from the start.</summary>
    static float Gain(Func<float> what, bool isSum = false)
    {
        float with = what();
        BattleUnitRegistry.HeroModifiers.RemoveAll(value => value.Id is not (Stat.Ap or Stat.MaxHp));
        BattleUnitRegistry.SetUniqModifiers([]);
        BattleUnitRegistry.RefreshPlayerStats();
        float without = what();
        return isSum ? with - without : with / without;
    }

    static float Change(Func<float> what, Action happens)
    {
        float before = what();
        happens();
        return what() / before;
    }

    /// <param name="factor">Null: more than before.</param>
    static bool Lasts(float seconds, Func<float> what, float? factor, Action happens)
    {
        const float moment = .3f;
        float before = what();
        bool IsOn() => factor is { } value ? Near(value, what() / before) : what() / before > 1.01f;
        happens();
        return IsOn() && Do(() => Wait(seconds - moment)) && IsOn() && Do(() => Wait(2 * moment)) && Near(1, what() / before);
    }

    static bool LastsUntilHit(Func<float> what, float factor)
    {
        const int long_ = 10;
        float before = what();
        // A second one changes nothing.
        for (int i = 0; i < 2; i++) KillElite();
        return Near(factor, what() / before) && Do(() => Wait(long_)) && Near(factor, what() / before) && Do(() => Hurt()) && Near(1, what() / before);
    }

    static bool GrowsTenTimes(Func<float> what, float step, Action happens)
    {
        float before = what();
        return Enumerable.Range(1, 11).All(time => Do(happens) && Near(1 + Math.Min(time, 10) * step, what() / before));
    }

    static bool GivesShields(Action happens, float most) =>
        Enumerable.Range(1, (int)most + 1).All(time => Do(happens) && Hero.ShieldCount == Math.Min(time, most))
        && Do(() => Hurt()) && Hero.ShieldCount == most - 1 && Do(happens) && Hero.ShieldCount == most;

    /// <summary>With a shot that hurts those who stand near, but not again before its time.</summary>
    static bool Answers(float seconds, Action happens)
    {
        var witness = Call();
        return Fired(happens) == 1 && Do(() => Wait(seconds * .5f)) && Fired(happens) == 0 && Do(() => Wait(seconds * .6f)) && Fired(happens) == 1
            && Do(() => Steps(5)) && World.Get<CHp>(witness).Value < WitnessHealth;
    }

    bool Heals(float percent, float every)
    {
        const int times = 4;
        return Near(times * percent / 100, Healed(() => Wait(times * every + .5f)));
    }

    /// <summary>The part of all health.</summary>
    float Healed(Action happens)
    {
        _healed = 0;
        happens();
        return _healed / Hero.MaxHp;
    }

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
        AwaitDanger();
        float before = Hero.Hp;
        Hero.TakeDamage(Blow, 0, source);
        return before - Hero.Hp;
    }

    static void Weaken()
    {
        AwaitDanger();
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
        Wait(2);
    }

    static void AwaitDanger()
    {
        while (Hero.IsInvincible) Steps(1);
    }

    static bool IsSafe(float seconds) =>
        Do(() => Wait(seconds - .2f)) && Hero.IsInvincible && Do(() => Wait(.4f)) && !Hero.IsInvincible;

    static void Kill(float count, int id = Nightcap)
    {
        for (int i = 0; i < count; i++) World.Get<CDestroy>(EntityFactory.CreateEntity(id, Beside, EntitySpawnKind.EnemyStone)!.Entity).Destroy = true;
        Steps(1);
    }

    static void KillElite()
    {
        World.Get<CHp>(EntityFactory.CreateEntity(Bruiser, Away, EntitySpawnKind.EnemyStone)!.Entity).Value = 1;
        Shoot(Away);
    }

    static void Shoot(Vector3 place)
    {
        EntityFactory.CreateBullet(Pellet, AttributeSet.Create().Set(Stat.ApRoot, Strength), place, true, new BulletParam_Straight(default), 0, copyStats: false);
        Steps(2);
    }

    /// <summary>Somebody who can take a lot stands beside the hero, who has put his gun away.</summary>
    static Entity Call(int id = Nightcap)
    {
        if (WeaponManager.Instance.GetIds.Contains(Hero.MainWeaponClip.WeaponId)) WeaponManager.Instance.RemoveWeapon(Hero.MainWeaponClip.WeaponId);
        Fired(static () => { });
        var witness = EntityFactory.CreateEntity(id, Beside, EntitySpawnKind.EnemyStone)!.Entity;
        World.Get<CHp>(witness).Value = WitnessHealth;
        return witness;
    }

    /// <summary>What a shot takes, and what follows in so many seconds.</summary>
    static (float Harm, float Later) Hit(int id, bool isCritical, float seconds)
    {
        Stats.Set(Stat.CritProb, isCritical ? 100 : 0).Set(Stat.SuperCritProb, 0);
        var witness = Call(id);
        Shoot(Beside);
        long hurt = World.Get<CHp>(witness).Value;
        Wait(seconds);
        long later = World.Get<CHp>(witness).Value;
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
        int gear = Equipment.Find(row => row.id == piece)!.weapon_id[0];
        Wear(Equipment.Last(row => row.id / 100 == piece / 100 && row.weapon_id.Length > 0 && row.weapon_id[0] != gear).id);
        return what();
    }

    static void Walk(float seconds)
    {
        Hero.SetMoveDirection(Vector3.UnitZ);
        Wait(seconds + .1f);
        Hero.SetMoveDirection(default);
    }

    static float PacesForBurst()
    {
        var start = Hero.Position;
        Hero.SetMoveDirection(Vector3.UnitZ);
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
