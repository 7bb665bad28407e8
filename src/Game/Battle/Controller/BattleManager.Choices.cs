namespace Brimwold;

// What the player may choose, one after the other: skills for a level-up, then what is in a chest.
public static partial class BattleManager
{
    /// <summary>Seconds between two choices.</summary>
    const float ChoiceInterval = .55f;
    const int Offered = 3;

    static readonly Queue<int> ChestQueue = [];

    /// <summary>Chests that have fallen, on the street or picked up: a later wave, from which a run may go on, does not bring them again.</summary>
    static readonly List<int> Unopened = [];

    static int _pendingLevelUps;
    static float _choiceTimer;
    static bool _listens, _hasChosen;

    /// <summary>A choice that a talent gives. It takes its time.</summary>
    public static void AddStartLevelUp()
    {
        _choiceTimer = -1;
        _pendingLevelUps++;
    }

    /// <summary>One that lay there when the run was cut off.</summary>
    static void AddStartChest(int itemId)
    {
        _choiceTimer = -1;
        Unopened.Add(itemId);
        EnqueueChest(itemId);
    }

    public static void AddPendingLevelUp() => _pendingLevelUps++;

    /// <summary>The hero has picked up a chest.</summary>
    public static void EnqueueChest(int itemId) => ChestQueue.Enqueue(itemId);

    public static void LearnSkill(int id) => SkillLearn!.LearnSkill(id);

    static void RegisterBattleListeners()
    {
        if (_listens) return;
        _listens = true;
        UpdateManager.Instance.UpdateEvent += OfferChoice;
        PlayerState!.RegisterListeners();
        BattleListener.Add(BattleEvent.FlushNotice, RecordWave);
    }

    static void UnregisterBattleListeners()
    {
        if (!_listens) return;
        _listens = false;
        PlayerState!.UnregisterListeners();
        UpdateManager.Instance.UpdateEvent -= OfferChoice;
        BattleListener.Remove(BattleEvent.FlushNotice, RecordWave);
    }

    static void ClearChoices()
    {
        ChestQueue.Clear();
        Unopened.Clear();
        (_pendingLevelUps, _choiceTimer, _hasChosen) = (0, 0, false);
    }

    static void OfferChoice(float deltaTime)
    {
        if (deltaTime <= 0 || PlayerState!.IsDead) return;
        // The field stands still while he chooses. What he has earned but not chosen yet is not kept, so he gets it again.
        if (_hasChosen && _pendingLevelUps == 0 && ChestQueue.Count == 0) RecordChoice();
        _choiceTimer += deltaTime;
        if (_choiceTimer < ChoiceInterval) return;
        if (_pendingLevelUps > 0 && TimeScaleState is not { ignoreSkillPop: true } && OpenSkillChoice()
            || ChestQueue.Count > 0 && TimeScaleState is not { ignoreLotteryPop: true } && OpenLottery(ChestQueue.Peek())) (_choiceTimer, _hasChosen) = (0, true);
    }

    static bool OpenSkillChoice()
    {
        _pendingLevelUps--;
        BattleListener.Broadcast(BattleEvent.LevelUpSkillLearn);
        if (SkillLearn!.GetLevelUpLearnableSkills(Offered).Count == 0) return false;
        QevGame.UI.OpenUI(WindowID.InGameSkillLearn, new SkillLearnUICtrl.SkillLearnOpenData());
        return true;
    }

    /// <summary>A chest stays until there is something in it.</summary>
    static bool OpenLottery(int itemId)
    {
        if (CsvAssistant.GetBattleItemCsv().GetRowByKey(itemId) is not { } row)
        {
            GLog.LogError("Drop Item Not Found:{0}", itemId);
            ChestQueue.Dequeue();
            return false;
        }
        var (draws, step) = row.Kind switch
        {
            BattleItemType.SmallChest => (1, Constant.SlotFloatingBase1),
            BattleItemType.MiddleChest => (3, Constant.SlotFloatingBase2),
            BattleItemType.LargeChest => (5, Constant.SlotFloatingBase3),
            _ => (1, 0),
        };
        int gold = IsChallenge ? 0 : row.item_value + step * Rand.Int(Constant.SlotFloatingFactor[0], Constant.SlotFloatingFactor[1] + 1);
        var rewards = SkillLearn!.GetChestRewards(draws);
        if (rewards.Count == 0) return false;
        Unopened.Remove(ChestQueue.Dequeue());
        QevGame.UI.OpenUI(WindowID.InGameLottery, new InGameLotteryUICtrl.LotteryParam(rewards, gold));
        return true;
    }
}
