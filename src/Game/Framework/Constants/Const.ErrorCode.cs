/*
 * Names the numbers by which results are told apart, and groups the shortages in one set so that
 * callers can test for them together. Positive and negative codes are mixed, so the sign alone
 * does not tell success from failure.
 */
namespace Brimwold;

public static partial class Const
{
    /// <summary>Result codes of the game server.</summary>
    public static class ErrorCode
    {
        public const int NotConnect = 9999;
        public const int UpdateWarn = 101;
        public const int LoginFail = 102;
        public const int AccessTokenError = 104;
        public const int MultiPlayerLogin = 105;
        public const int NotEnoughCoin = 107;
        public const int NotEnoughDiamond = 108;
        public const int NotEnoughEquip = 109;
        public const int NotEnoughGoods = 110;
        public const int NotEnoughKeys = 111;
        public const int ServerMaintain = 112;
        /// <summary>
        /// Maintenance has two codes, 112 and -13; a check for one does not catch the other.
        /// </summary>
        public const int ServerMaintaining = -13;
        public const int AcountBaned = 113;
        public const int RewardAlreadyGot = 114;
        public const int NotEnoughPower = 115;
        public const int TransferCodeUnavailable = 119;
        public const int TransferCodeUsed = 120;
        public const int RewardCheat = 117;
        /// <summary>
        /// The same number as MultiPlayerLogin, so a switch that lists both names as cases does not
        /// compile.
        /// </summary>
        public const int LoginOnOtherDevice = 105;
        public const int BattleCheat = 121;
        public const int IAPConnectError = 601;
        public const int TowerTimeCountDown = 2501;
        public const int ServerException = -3;
        public const int ServerRequestTooOften = -14;

        /// <summary>The server has no room on its disk, which is the player's own.</summary>
        public const int ServerDisk = -15;

        /// <summary>Too little of something: coins, diamonds, equipment, goods, keys, stamina.</summary>
        public static readonly HashSet<int> NotEnoughCodeSet = [NotEnoughCoin, NotEnoughDiamond, NotEnoughEquip, NotEnoughGoods, NotEnoughKeys, NotEnoughPower];
    }
}
