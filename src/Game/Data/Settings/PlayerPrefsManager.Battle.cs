namespace Brimwold;

public sealed partial class PlayerPrefsManager
{
    readonly PrefsInt _battleTransId = new("BattleTransId", 1), _resumeTimes = new("ResumceGameTimes"), _gameModeNumber = new("Key_GameMode", 1);

    /// <summary>The request that began the last battle; its end names it again.</summary>
    public int GetBattleTransId() => _battleTransId.Value;

    /// <summary>Only upwards unless forced; false when it did not grow.</summary>
    public bool UpdateBattleTransId(int transId, bool force) => (force || transId > GetBattleTransId()) && _battleTransId.Change(transId);

    /// <summary>How often the interrupted run has been taken up again.</summary>
    public int ResumeGameTimes => _resumeTimes.Value;

    public int AddResumeGameTimes()
    {
        _resumeTimes.SetValue(_resumeTimes.Value + 1);
        return _resumeTimes.Value;
    }

    public void ResetResumeGameTimes() => _resumeTimes.Reset();

    public bool SetGameMode(GameMode mode) => _gameModeNumber.Change((int)mode);
}
