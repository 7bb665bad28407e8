using Proto.Common;

namespace Brimwold;

// What comes from the game server.
public sealed partial class SdkAnalytics
{
    public const string Const_Reward = "reward", Const_Success = "success", Const_Fail = "fail", Const_Null = "null";

    public void Track_Sdk_Login(ulong userId) { }
    public void Track_First_Active() { }

    /// <summary>The server has acted against an account.</summary>
    public void Track_ServerAccountAction(string source, string text) { }

    /// <param name="result">Whether the player got what the advert promised.</param>
    public void Track_Ad(string step, string result, string detail) { }

    /// <summary>The items that the next event is about.</summary>
    public void SetAllItems(CommonData? data) { }
    public void SetDropItems(CommonData? data) { }
}
