namespace Brimwold;

/// <summary>What <see cref="BattleManager.BattleListener"/> tells. The summaries name what comes with an event.</summary>
public static class BattleEvent
{
    /// <summary>Nobody hears it yet.</summary>
    public const string GameStart = "InGame_Event_GameStart";

    public const string ShowChallengeInfo = "InGame_Event_GameStart_ShowChallengeInfo";

    /// <summary><see cref="GameOverResult"/>.</summary>
    public const string GameOver = "InGame_Event_GameOver";

    /// <summary>int: a <see cref="FlushNoticeEvent"/>; int: number of the wave, from 0; int: its row.</summary>
    public const string FlushNotice = "InGame_Event_FlushNotice";

    /// <summary>int[]: half the height of the view.</summary>
    public const string CameraSize = "InGame_Event_CameraSize";

    /// <summary>The run is won. Its result is shown a little later.</summary>
    public const string Victory = "InGame_Event_Victory";

    public const string PlayerDead = "InGame_Event_PlayerDead";
    public const string PlayerRevive = "InGame_Event_PlayerRevive";
    public const string TriggerPlayerInvincible = "InGame_Event_TriggerPlayerInvincible";
    public const string LevelUpSkillLearn = "InGame_Event_Seq_LevelupSKillLearn";

    /// <summary>int: weapon; int: its group; bool: it has a clip that is shown.</summary>
    public const string WeaponAdd = "InGame_Event_WeaponAdd";

    /// <summary>int: weapon. Nobody hears it yet.</summary>
    public const string WeaponRemove = "InGame_Event_WeaponRemove";

    /// <summary>int: the weapon that has evolved.</summary>
    public const string Evolution = "InGame_Event_Evolution";

    /// <summary>int: how the hero looks; int: what he holds.</summary>
    public const string UpdateWeaponSkin = "InGame_Event_UpdateWeaponSkin";

    public const string GoldChange = "InGame_Event_GoldChange";
    public const string ScreenBombExplosion = "InGame_Event_ScreenBombExplosion";

    /// <summary>int: the item.</summary>
    public const string CollectEquipmentOrScroll = "InGame_Event_CollectEquipmentOrScroll";
}
