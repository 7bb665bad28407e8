namespace Brimwold;

/// <summary>What is special about a kind of runs.</summary>
public abstract class GameModeHandlerBase
{
    /// <summary>What is played: the id of a mission or of a challenge, or a daily run.</summary>
    protected object? Param { get; private set; }
    public bool IsResume { get; private set; }

    protected static BattleRunRecord Run => GameDataHub.Mode.RunRecord;

    public void Init(object? param, bool isResume)
    {
        (Param, IsResume) = (param, isResume);
        if (!isResume)
        {
            // The last one may have been cut off, and nobody has logged in since.
            BrimwoldNetwork.DoCutOffGameEnd();
            GameDataHub.Battle.ResetBattleData(saveNow: false);
        }
        OnInit();
    }

    public void EnterGame()
    {
        if (!IsResume) SaveRunStart();
        OnEnterGame();
    }

    public abstract bool CollectsGameOverReward();
    public abstract bool CanRevive();
    public abstract int GetReviveDiamondCost();
    public abstract int GetReviveCoinCost();
    public virtual bool CanReviveByDiamond() => true;
    public virtual bool CanReviveByCoin() => true;
    public abstract bool CanReviveByAd(out AdShowStatus status);

    /// <summary>Where the player gets when he leaves.</summary>
    public abstract MainPageType GetMainPageIndex();

    /// <summary>Fills the record of the run.</summary>
    protected abstract void OnInit();
    protected virtual void OnEnterGame() => BattleManager.EnterGame(Run);
    protected virtual void SaveRunStart() => GameDataHub.Battle.RecordRunStart(Run);

    /// <summary>What every run needs.</summary>
    protected void Prepare(int missionId)
    {
        (Run.IsResume, Run.MissionId) = (IsResume, missionId);
        Run.OutsideAttributes = BrimwoldOutside.BuildOutsideAttributes();
        Run.SetAvatarEquip(EquipQualityRules.GetShowEquipIds());
    }

    /// <param name="isWon">It was won before.</param>
    protected static void Tell(int id, int difficulty, bool isWon)
    {
        if (QevGame.Sdk.Analytics is not { } analytics) return;
        analytics.SetId(id);
        analytics.SetDifficulty(difficulty);
        analytics.SetFinish(isWon);
    }
}
