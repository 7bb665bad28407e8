namespace Brimwold;

/// <summary>What the player has, and how far he is.</summary>
public sealed class UserInfoData : GameDataChildBase
{
    public int MaxLevel => GameUtils.User.GetMaxLevel();

    public bool IsNewUser { get; set; } = true;
    public int Level { get; private set; } = 1;

    /// <summary>Within the level.</summary>
    public int Exp { get; private set; }
    public int Gold { get; private set; }
    public int Diamond { get; private set; }

    /// <summary>Vitality, and the point up to which it comes back by itself.</summary>
    public int Power { get; private set; } = Constant.VitalityMax;
    public int MaxPower { get; private set; } = Constant.VitalityMax;

    /// <summary>When the interval began in which the next point of vitality comes back.</summary>
    public long PowerTimestamp { get; private set; }

    /// <summary>Keys of the small and of the large box.</summary>
    public int Item6Count { get; private set; }
    public int Item7Count { get; private set; }

    /// <summary>Bit n: function n is unlocked.</summary>
    public long SystemUnlockMask { get; private set; }

    /// <summary>Bit n: group n of the guide is done.</summary>
    public ulong GuideMask { get; private set; }
    public double TotalRecharge { get; private set; }
    public int LoginTotalDays { get; private set; }

    /// <summary>Hides the board that offers to move the player's data.</summary>
    public bool DataTransferDone { get; set; }

    /// <summary>The last level that the player has heard of while he has reached others since, else 0.</summary>
    public int LevelUpStartLevel { get; private set; }

    /// <summary>Purchases of vitality today.</summary>
    public int BuyLifeValueCount { get; private set; }

    // Setters tell whether the value was another one.
    public bool SetExp(int value) => Change(Exp, Exp = value);
    public bool SetGold(int value) => Change(Gold, Gold = value);
    public bool SetDiamond(int value) => Change(Diamond, Diamond = value);
    public bool SetPower(int value) => Change(Power, Power = value);
    public bool SetMaxPower(int value) => Change(MaxPower, MaxPower = value);
    public bool SetPowerTimestamp(long value) => Change(PowerTimestamp, PowerTimestamp = value);
    public bool SetItem6Count(int value) => Change(Item6Count, Item6Count = value);
    public bool SetItem7Count(int value) => Change(Item7Count, Item7Count = value);
    public bool SetSystemUnlockMask(long value) => Change(SystemUnlockMask, SystemUnlockMask = value);
    public bool SetGuideMask(ulong value) => Change(GuideMask, GuideMask = value);
    public bool SetTotalRechargeAmount(double value) => Change(TotalRecharge, TotalRecharge = value);
    public bool SetLoginTotalDays(int value) => Change(LoginTotalDays, LoginTotalDays = value);
    public bool SetBuyLifeValueCount(int value) => Change(BuyLifeValueCount, BuyLifeValueCount = value);

    /// <summary>No further than the table of levels goes.</summary>
    public void SetLevel(int value)
    {
        if (Change(Level, Level = Math.Clamp(value, 1, MaxLevel))) QevGame.Sdk.Analytics?.UpdateUserData();
    }

    /// <summary>Taken as 0 when it is no lower level.</summary>
    public bool SetLevelUpStartLevel(int value) => Change(LevelUpStartLevel, LevelUpStartLevel = value < 0 || value >= Level ? 0 : value);

    /// <summary>Since level 1.</summary>
    public int GetTotalExp()
    {
        int level = Level;
        if (level > MaxLevel) GLog.LogError("Get LinearValueByLevel Error Level={0}", level = MaxLevel);
        return Exp + Enumerable.Range(1, level - 1).Sum(GameUtils.User.GetExpByLevel);
    }

    /// <summary>The level that so much experience makes, and what is left within it.</summary>
    public void GetLevelByTotalExp(int total, out int level, out int exp)
    {
        level = 1;
        for (exp = total; exp >= GameUtils.User.GetExpByLevel(level); level++)
        {
            if (level >= MaxLevel)
            {
                exp = 0;
                return;
            }
            exp -= GameUtils.User.GetExpByLevel(level);
        }
    }

    protected override void OnInit() => PowerTimestamp = GameUtils.TimeMgr.LocalUTC - 1;
}
