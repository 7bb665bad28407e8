namespace Brimwold;

// Of the battle.
public static partial class Constant
{
    public const float PlayerHitInvincibleTime = .1f, PlayerEventInvincibleTime = .5f;
    public const int SuperCritValue = 10, CritValue = 2;

    /// <summary>Half the height that the camera shows on a screen of 9 by 16.</summary>
    public const float BaseScreenView = 20;

    /// <summary>So far outside of the picture monsters are forgotten, or come round to the other side.</summary>
    public const float OutScreenMonsterX = 50, OutScreenMonsterY = 50, OverrideMonsterX = 40, OverrideMonsterY = 40;

    /// <summary>So many monsters come at once.</summary>
    public const int MaxFlushCount = 20;

    // Drops.
    public const string DefaultDropRowName = "DropId";
    public const float ItemFlySpeed = 2;
    public const int ScreenBombId = 90002;
    public const int drop_meat_dropid = 40001, drop_gold_dropid = 40002, drop_scroll_dropid = 40003;

    /// <summary>Kills until the server's next gift of a kind falls.</summary>
    public static readonly int[] kill_monster_drop_equip = [10000, 1000000], kill_monster_drop_meat = [1000, 2000],
        kill_monster_drop_gold = [100, 200, 500], kill_monster_drop_scroll = [300, 600, 1200, 2500];

    /// <summary>Gold in a chest: so many steps more or less than its row tells.</summary>
    public static readonly int[] SlotFloatingFactor = [-3, 3];
    public const int SlotFloatingBase1 = 10, SlotFloatingBase2 = 20, SlotFloatingBase3 = 50;

    // Reviving.
    public const int battle_revive_times = 1, diamond_revive_cost = 80, coin_revive_cost = 1;
    public const int diamond_revive_challenge_times = 3, reborn_unlock_mission = 2, reborn_time = 10, revive_wave = 13000, revive_fx_id = 1067;
    public static readonly int[] diamond_revive_challenge_cost = [50, 100, 150], coin_revive_challenge = [1, 2, 3];

    public const int VitalityCostMainMission = 5;
}
