namespace Brimwold;

/// <summary>A daily task or an achievement.</summary>
public sealed class GameTaskItemData
{
    public uint id;
    public GameTaskType taskType;
    public uint progress, target;

    /// <summary>Once the reward is received, nothing else counts.</summary>
    public bool isFinish, isReceive;

    /// <summary>Only the first one is shown.</summary>
    public List<GameTaskItemReward> rewards = [];

    /// <summary>What is to be done: the key of a text, with its arguments.</summary>
    public string descKey = "";

    public TaskJumpType jumpType = TaskJumpType.eNotJump;

    /// <summary>The page of the main screen where it is done; -1 for none.</summary>
    public int jumpTarget = -1;

    public bool CanReceive() => isFinish && !isReceive;
    public float GetProgressValue() => progress < target ? (float)progress / target : 1;
    public string GetProgressText() => $"{Utils.FormatNumber(Math.Min(progress, target))}/{Utils.FormatNumber(target)}";

    public string GetDescKey()
    {
        if (descKey == "") GLog.LogError("GameTaskItemData == GetDescKey is Null");
        return descKey;
    }
}
