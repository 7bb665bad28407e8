namespace Brimwold;

// Pictures of modes that this edition does not show; their atlases come with them.
public static partial class SpriteManager
{
    public const string ATLAS_WORLDBOSS_UI = "WorldBossUI";

    public static Sprite? GetWorldBossTicket() => GetSprite(ATLAS_WORLDBOSS_UI, "WB_Coin");
}
