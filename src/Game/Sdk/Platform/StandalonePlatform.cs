namespace Brimwold;

/// <summary>The platform on which the game runs, when nothing more is known of it.</summary>
public class StandalonePlatform
{
    /// <summary>0 until the channel is known.</summary>
    protected EnumPlatformType _platformType;

    /// <summary>The player's id at the channel where he signed in; empty for a guest.</summary>
    public string channelUniqId { get; set; } = "";

    public virtual string GetAppVersionName() => BuildSettings.AppVersion;
    public virtual int GetAppVersionCode() => 0;
    public virtual string GetAppId() => "";
    public virtual EnumPlatformType GetCurrentPlatform() => _platformType;
    public virtual PlatformType_Pay GetPayPlatform() => PlatformType_Pay.CHANNEL_UNKNOWN;
    public virtual string GetPackageName() => "";
    public virtual string GetUUID() => Device.Id;
    public virtual bool isDebugMode() => true;

    /// <summary>The screen has a notch.</summary>
    public virtual bool IsFringe() => false;

    /// <summary>-1 where the channel does not tell.</summary>
    public virtual int GetAgeLevel() => -1;
    public virtual string GetLoginChannelName() => "";

    /// <param name="type">An <see cref="EnumPlatformType"/>.</param>
    public void SetPlatform(int type) => _platformType = (EnumPlatformType)type;

    /// <summary>Asks the channel who the player is.</summary>
    public virtual void OpenAccountLoginUI(string json) => DeviceInteract.sdkLoginFinish = true;

    // The game server knows the player now, or he has reached a new level.
    public virtual void LoginSendData() { }
    public virtual void LevelUpSendData() { }

    /// <summary>The player has accepted how his data is treated.</summary>
    public virtual void onPrivacyAgreed() { }

    /// <summary>Starts a payment. How it ended comes to the <see cref="PurchaseManager"/>.</summary>
    /// <param name="json">The order, as the channel wants it.</param>
    public virtual void OnPay(string json) { }

    /// <summary>The server has decided about an order.</summary>
    /// <param name="isMissOrder">An earlier run began it.</param>
    public virtual void OnPayOrderFinish(string cpOrderId, bool isMissOrder, bool result) { }

    // Adverts of the channel, one for each placement.
    public virtual void InitAds(AdPlacement showType, string adsId) { }
    public virtual bool AdsIsLoaded(AdPlacement showType) => true;
    public virtual void AdsRequestLoad(AdPlacement showType) { }
    public virtual void AdsShow(AdPlacement showType) { }

    /// <summary>Back to the sign-in.</summary>
    public virtual void OnLoginOut() => GameLogicManager.Instance.ChangeStrategy(GameLogicState.Login, false);
    public virtual void OnExitGame() => App.Quit();

    /// <summary>The channel wants the game to end.</summary>
    public virtual void DoExit() { }
    public virtual void callTestAPI() { }
}
