namespace Brimwold;

// Of the battle.
public static partial class Constant
{
    public const float PlayerHitInvincibleTime = .1f, PlayerEventInvincibleTime = .5f;
    public const int SuperCritValue = 10, CritValue = 2;

    /// <summary>Seconds between two heals of one who heals by himself.</summary>
    public const float HpRecoverTime = 5;

    /// <summary>Effects round one who has a shield, is better than usual, or slower.</summary>
    public const int ShieldFxID = 2002, StimulateFxID = 2004, DecelerationFxID = 2005;

    /// <summary>Event of the bullets with which some shoes speed him up.</summary>
    public const int BulletSuitId_Radiation = 1;

    /// <summary>Degrees in which he finds somebody where he looks.</summary>
    public const float SearchAimRangeAngle = 90;

    /// <summary>Half the height that the camera shows on a screen of 9 by 16.</summary>
    public const float BaseScreenView = 20;

    /// <summary>So much is seen beyond the ground at its sides.</summary>
    public const float DefaultCameraHorizontalMaxOffset = 3;

    /// <summary>Seconds in which it gets dark.</summary>
    public const float DefaultScreenMaskTime = 1;

    /// <summary>So far outside of the picture monsters are forgotten, or come round to the other side.</summary>
    public const float OutScreenMonsterX = 50, OutScreenMonsterY = 50, OverrideMonsterX = 40, OverrideMonsterY = 40;

    /// <summary>So many monsters come at once.</summary>
    public const int MaxFlushCount = 20;

    // Drops.
    public const string DefaultDropRowName = "DropId";
    public const float ItemFlySpeed = 2;
    public const int ScreenBombId = 90002;

    /// <summary>It reaches so far beyond the picture, both sides together.</summary>
    public const float ScreenBombPlusWidth = 25, ScreenBombPlusHeight = 25;
    public const int drop_meat_dropid = 40001, drop_gold_dropid = 40002, drop_scroll_dropid = 40003;

    /// <summary>Kills until the server's next gift of a kind falls.</summary>
    public static readonly int[] kill_monster_drop_equip = [10000, 1000000], kill_monster_drop_meat = [1000, 2000],
        kill_monster_drop_gold = [100, 200, 500], kill_monster_drop_scroll = [300, 600, 1200, 2500];

    /// <summary>Gold in a chest: so many steps more or less than its row tells.</summary>
    public static readonly int[] SlotFloatingFactor = [-3, 3];
    public const int SlotFloatingBase1 = 10, SlotFloatingBase2 = 20, SlotFloatingBase3 = 50;

    // Reviving, and the health with which he comes back, in percent.
    public const int ad_revive_hp = 50, diamond_revive_hp = 100, coin_revive_hp = 100;
    public const int battle_revive_times = 1, diamond_revive_cost = 80, coin_revive_cost = 1;
    public const int diamond_revive_challenge_times = 3, reborn_unlock_mission = 2, reborn_time = 10, revive_wave = 13000, revive_fx_id = 1067;
    public static readonly int[] diamond_revive_challenge_cost = [50, 100, 150], coin_revive_challenge = [1, 2, 3];

    public const int VitalityCostMainMission = 5;

    /// <summary>Percent of what a mission gives, for one that was lost.</summary>
    public const int mission_fail_reward = 50;
}
