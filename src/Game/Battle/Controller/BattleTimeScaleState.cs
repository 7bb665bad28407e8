namespace Brimwold;

/// <summary>What a developer has switched in this battle. There is none in a release.</summary>
public sealed class BattleTimeScaleState
{
    /// <summary>Nothing hurts the hero, and the skills that are offered can always be dealt anew.</summary>
    public bool invincible, freeReselect;

    /// <summary>No choice of skills, or no chests, shall stop the battle.</summary>
    public bool ignoreSkillPop, ignoreLotteryPop;
    public float timeScale = 1;
}
