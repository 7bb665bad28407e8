namespace Brimwold;

// Windows that several others want at the same time: the first request opens them, the last release closes them.
public sealed partial class UIManager
{
    readonly OverlayWindow _currency = new(WindowID.Currency), _expBar = new(WindowID.InGameExpBar), _bossHp = new(WindowID.InGameBossHp),
        _challengeInfo = new(WindowID.InGameChallengeInfo);
    readonly CountedWindow _mask = new(WindowID.Mask), _netDoing = new(WindowID.NetDoing);

    public void ShowCurrency() => _currency.Open();
    public void CloseCurrency() => _currency.Close();
    public void ShowExpBar() => _expBar.Open();
    public void CloseExpBar() => _expBar.Close();
    public void ShowBossHp() => _bossHp.Open();
    public void CloseBossHp() => _bossHp.Close();
    public void ShowChallengeInfo() => _challengeInfo.Open();
    public void CloseChallengeInfo() => _challengeInfo.Close();

    /// <summary>Keeps all touches from the screen.</summary>
    public void ShowMask(bool show) => _mask.Count(show);

    /// <summary>Tells the player to wait. Of several reasons the first one is shown.</summary>
    public void ShowNetDoing(bool show, NetDoingType kind = NetDoingType.netdoing_http) => _netDoing.Count(show, kind);

    void ResetOverlays()
    {
        foreach (var overlay in new[] { _currency, _expBar, _bossHp, _challengeInfo }) overlay.Reset();
        _mask.Reset();
        _netDoing.Reset();
    }
}
