namespace Quarn.CNUser.Net;

/// <summary>Who signed in.</summary>
public sealed class LoginResponse : Response
{
    public LoginRespData data { get; set; } = new();

    public sealed class LoginRespData
    {
        public string userId { get; set; } = "";
        public string token { get; set; } = "";
        public string nickname { get; set; } = "";
        public string unionId { get; set; } = "";
        public string phone { get; set; } = "";
        public string serverTime { get; set; } = "";
        public bool isNewUser { get; set; }

        /// <summary>1 when the player has shown how old he is.</summary>
        public int validateIdentity { get; set; }

        /// <summary>A <see cref="UserAccount.AgeLevel"/>.</summary>
        public int addictLevel { get; set; }

        // In seconds.
        public int totalOnlineTime { get; set; }
        public int todayOnlineTime { get; set; }

        // In hundredths of a yuan.
        public int totalPaymentAmount { get; set; }
        public int monthlyPaymentAmount { get; set; }
        public int todayPaymentAmount { get; set; }
    }
}
