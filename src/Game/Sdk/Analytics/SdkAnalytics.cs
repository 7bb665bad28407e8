using Proto.Common;

namespace Brimwold;

/// <summary>What the game reports about its use.</summary>
public sealed partial class SdkAnalytics
{
    public void Track_ApplicationPause(bool pause) { }
    public void Track_ApplicationQuit() { }

    /// <summary>What is known of the player has changed.</summary>
    public void UpdateUserData() { }

    // What an answer of the server has brought, and what it has cost.
    public void Track_Get(CommonData data) { }
    public void Track_Cost(CommonData data) { }
}
