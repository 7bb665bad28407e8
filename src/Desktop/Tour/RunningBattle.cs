using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>What a tour does to the battle that runs, and sees of it. Each throws a <see cref="TourException"/> when there is none.</summary>
static class RunningBattle
{
    const int Endless = 1_000_000, Cards = 3;

    public static bool Runs => GoManager.PlayerData != null;

    /// <summary>No hit can finish the hero.</summary>
    public static void MakeImmortal()
    {
        Check();
        BattleUnitRegistry.AddHeroModifierList([new(Stat.MaxHp, Endless)]);
        BattleUnitRegistry.RefreshPlayerStats();
    }

    /// <param name="won">Clears the street, as if the last boss had fallen; else the hero has fallen asleep.</param>
    public static void End(bool won)
    {
        Check();
        BattleManager.GameOver(finish: won, immediatelyExit: false);
    }

    /// <summary>The cards of a new level, with these on them.</summary>
    /// <param name="skills">Names or numbers.</param>
    public static void Offer(string[] skills)
    {
        Check();
        if (skills.Length > Cards) throw new TourException($"there are only {Cards} cards");
        int[] cards = [.. skills.Select(SkirmishNames.Card)];
        if (Array.FindIndex(cards, BattleManager.SkillLearn!.GetLearnedWeaponIds().Contains) is >= 0 and var known) throw new TourException($"he has {skills[known]} already");
        QevGame.UI.OpenUI(WindowID.InGameSkillLearn, new SkillLearnUICtrl.SkillLearnOpenData { Offer = [.. cards] });
    }

    /// <summary>With one prize: an evolution, if a weapon is ready for it.</summary>
    public static void GiveChest()
    {
        Check();
        BattleManager.EnqueueChest(CsvAssistant.GetBattleItemCsv().GetTable().Find(static row => row.Kind == BattleItemType.SmallChest)!.id);
    }

    /// <summary>One that has arrived: a boss is announced first.</summary>
    public static bool ShowsMonster() =>
        Shows(BattleWorld.World.All.With<CEntityEnemy, Translation>().Without<CWall>().Without<CRoadblock>().Without<CUnselectable>(), static (world, monster) => world.Get<Translation>(monster).Value);

    /// <summary>One of a monster.</summary>
    public static bool ShowsShot() =>
        Shows(BattleWorld.World.All.With<CBulletEnemy, CBulletTransformData>(), static (world, shot) => world.Get<CBulletTransformData>(shot).Position);

    static bool Shows(Query query, Func<EntityWorld, Entity, Vector3> placeOf)
    {
        foreach (var entity in query)
            if (InGameCameraCtrl.Instance!.ContainInScreen(placeOf(BattleWorld.World, entity))) return true;
        return false;
    }

    static void Check()
    {
        if (!Runs) throw new TourException("there is no battle");
    }
}
