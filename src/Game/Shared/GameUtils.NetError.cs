using Proto.Common;

namespace Brimwold;

public static partial class GameUtils
{
    public static class NetError
    {
        /// <summary>Windows of their own tell of these.</summary>
        static readonly HashSet<int> Silent =
            [Const.ErrorCode.TransferCodeUnavailable, Const.ErrorCode.TransferCodeUsed, Const.ErrorCode.AcountBaned, Const.ErrorCode.ServerMaintain];

        /// <summary>Tells the player what the server has refused, in words or at least by its number.</summary>
        public static void HandleError(ushort messageId, int code, ErrorMsg? data)
        {
            var tip = (ETips)(short)code;
            if (Enum.IsDefined(tip)) QevGame.Event.PushEvent(EventType.Tips_ShowEnum, tip);
            else if (!Silent.Contains(code)) QevGame.Event.PushEvent(EventType.Tips_ShowNetError, messageId, code);
        }
    }
}
