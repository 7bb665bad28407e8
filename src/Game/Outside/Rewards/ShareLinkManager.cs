namespace Brimwold;

/// <summary>What a player gets who invites others. This edition has nowhere to invite them to.</summary>
public sealed class ShareLinkManager : CInstance<ShareLinkManager>
{
    public int RewardGems => 200;

    public void OpenShareLinkPanel()
    {
        PlayerPrefsManager.Instance.SetShareRedNode(false);
        QevGame.UI.OpenUI(WindowID.ShareLinkPanel);
    }

    /// <summary>He wants to tell others.</summary>
    public void OnShared() { }
}
