namespace Brimwold;

// What the player has seen, and what still waits for him.
public sealed partial class PlayerPrefsManager
{
    internal readonly PrefsBool _privacyAgreed = new("Key_PrivacyAgreed");

    readonly PrefsBool _ifReadBillBoard = new("Key_ifReadBillBoard"),
        _achievementRedDot = new("Key_AchievementRedDot"), _levelInvestRedDot = new("Key_LevelInvestRedDot"), _shareRedNode = new("Key_ShareRedNode"),
        _piggyNewToShow = new("Key_PiggyNewToShow"), _piggyUnlockToShow = new("Key_PiggyUnlockToShow");

    readonly PrefsString _androidScoreAddr = new("AndroidScoreAddr", BuildSettings.StorePageUrl);

    /// <summary>The player is to be asked how he likes the game.</summary>
    public PrefsBool ScoreIsOpen { get; } = new("ScoreIsOpen");

    /// <summary>He has answered.</summary>
    public PrefsBool ScoreIsAlreadyOpen { get; } = new("ScoreIsAlreadyOpen");

    public string GetAndroidScoreAddr() => _androidScoreAddr.Value;

    public bool SetPrivacyAgreed(bool agreed) => _privacyAgreed.Change(agreed);
    public void SetIfReadBillBoard(bool read) => _ifReadBillBoard.SetValue(read);

    public bool GetPiggyNewToShow() => _piggyNewToShow.Value;
    public void SetPiggyNewToShow(bool show) => _piggyNewToShow.SetValue(show);
    public void SetPiggyUnlockToShow(bool show) => _piggyUnlockToShow.SetValue(show);

    public bool GetAchievementRedDot() => _achievementRedDot.Value;

    /// <summary>Tells the button also when nothing has changed.</summary>
    public bool SetAchievementRedDot(bool on)
    {
        bool changed = _achievementRedDot.Change(on);
        QevGame.Event.PushEvent(EventType.MainTaskIcon_RefreshRedDot);
        return changed;
    }

    /// <summary>Never switches it off.</summary>
    public void EnableAchievementRedDot(bool on)
    {
        if (on && !GetAchievementRedDot()) SetAchievementRedDot(true);
    }

    public bool GetLevelInvestRedDot() => _levelInvestRedDot.Value;

    /// <summary>Tells the buttons also when nothing has changed.</summary>
    public void SetLevelInvestRedDot(bool on)
    {
        _levelInvestRedDot.Change(on);
        QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }

    public bool GetShareRedNode() => _shareRedNode.Value;

    public void SetShareRedNode(bool on)
    {
        if (_shareRedNode.Change(on)) QevGame.Event.PushEvent(EventType.MainUIIcon_Refresh);
    }
}
