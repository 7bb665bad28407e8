namespace Brimwold;

/// <summary>What a run came to.</summary>
public sealed class GameOverResult
{
    public int SurviveSeconds, WaveId, KillCount, KillBossCount;

    /// <summary>The run was won.</summary>
    public bool Finish;

    /// <summary>The player left it.</summary>
    public bool ImmediatelyExit;
    public bool IsNewRecord, NewRecordBadge;

    /// <summary>The limited drops of the run, as JSON.</summary>
    public string DropReport = "";

    /// <summary>What the player gets, and of it what he has found, one stack for each item.</summary>
    public List<ItemData> AllRewards = [], DropRewards = [];

    /// <summary>What the mission gives, half of it for a lost run.</summary>
    public List<ItemData> FinishRewardItems = [];

    /// <summary>What the server is told of the rewards.</summary>
    public List<ItemData> ServerRewards = [];

    public int m_coin, m_exp;

    public void RefreshCoinAndExp() => (m_coin, m_exp) = (CountOf(Constant.ItemGoldId), CountOf((int)CurrencyType.Exp));

    int CountOf(int itemId) => AllRewards.Find(item => item.ItemId == itemId)?.Count ?? 0;
}
