namespace Brimwold;

/// <summary>The platform on which the game runs, when nothing more is known of it.</summary>
public class StandalonePlatform
{
    /// <summary>The player's id at the channel where he signed in; empty for a guest.</summary>
    public string channelUniqId { get; set; } = "";

    public virtual string GetAppVersionName() => BuildSettings.AppVersion;
    public virtual int GetAppVersionCode() => 0;
    public virtual EnumPlatformType GetCurrentPlatform() => EnumPlatformType.CHANNEL_Editor;
    public virtual PlatformType_Pay GetPayPlatform() => PlatformType_Pay.CHANNEL_UNKNOWN;
    public virtual string GetPackageName() => "";
    public virtual string GetUUID() => Device.Id;

    /// <summary>The screen has a notch.</summary>
    public virtual bool IsFringe() => false;

    /// <summary>The game server knows the player now.</summary>
    public virtual void LoginSendData() { }

    /// <summary>The player has accepted how his data is treated.</summary>
    public virtual void onPrivacyAgreed() { }

    /// <summary>Back to the sign-in.</summary>
    public virtual void OnLoginOut() => GameLogicManager.Instance.ChangeStrategy(GameLogicState.Login, false);
    public virtual void OnExitGame() => App.Quit();
}
