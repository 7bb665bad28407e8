namespace Brimwold;

/// <summary>Who has the videos. It may answer on any thread.</summary>
public interface RewardVideoNetwork
{
    /// <summary>Answers with an advert and then that it can be shown, or with an error.</summary>
    /// <param name="userId">Who will be rewarded.</param>
    void Load(string slotId, string userId, RewardVideoListener listener);

    /// <summary>What was loaded for the slot can be shown.</summary>
    bool IsReady(string slotId);

    void Show(string slotId, RewardVideoListener listener);

    /// <summary>The loaded one is not needed any more.</summary>
    void Dispose(string slotId);
}

/// <summary>Hears what becomes of a video.</summary>
public interface RewardVideoListener
{
    void OnError(int code, string message);
    void OnRewardVideoAdLoad();

    /// <summary>Now it can be shown.</summary>
    void OnRewardVideoAdCached();

    void OnAdShow();
    void OnAdVideoBarClick();

    /// <summary>It was watched long enough, or the network doubts it.</summary>
    void OnRewardVerify(bool rewardVerify);
    void OnRewardVerifyFail();

    // One of these ends each show.
    void OnAdClose();
    void OnSkippedVideo();
    void OnViewRenderFail(int code, string message);
    void OnVideoError(int code, string message);
    void OnAdShowFailed(int errcode, string errorMsg);
}
