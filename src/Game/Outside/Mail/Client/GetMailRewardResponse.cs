namespace Quarn.Mail.Data;

public sealed class GetMailRewardResponse
{
    public List<RewardData> rewards = [];

    /// <summary>What one mail gave.</summary>
    public sealed class RewardData
    {
        /// <summary>0 means that it did.</summary>
        public int code = -1;

        public Data? data;

        public sealed class Data
        {
            /// <summary>What has changed, as the game server tells it, but in JSON.</summary>
            public string? customRewards;
        }
    }
}
