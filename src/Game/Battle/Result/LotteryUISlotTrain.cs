using System.Numerics;

namespace Brimwold;

/// <summary>
/// The prize wheel of a chest: sixteen cells in a ring, some of which hold the prizes, and lights that run over them. Everything goes on
/// while the battle is paused.
/// </summary>
public sealed partial class LotteryUISlotTrain : Component
{
    const string ShowFinish = "UI_Event_LotteryPanel_SlotShowFinish", SpinFinish = "UI_Event_LotteryPanel_SlotSpinFinish";
    const int Ticks = 8;

    public Animator Animator = null!;
    public LotteryUISlotLight SlotLight = null!;
    public Node ChallengeParent = null!;
    public Image ChallengeDifficultyIcon = null!;

    /// <summary>Behind the spin: one for each kind of it.</summary>
    public List<Effect> GoldBGParticles = [];
    public Effect TrainBGParticle = null!;
    public List<Node> FireWorkHolders = [];
    public List<Effect> FireWorks = [];

    /// <summary>In the order of the ring.</summary>
    public List<LotteryUISlotTrainItem> items = [];

    /// <summary>The cells that hold the prizes, in the order of these.</summary>
    readonly List<int> _prizes = [];
    readonly List<TrainRunner> _runners = [];
    int _selectedCount;

    /// <summary>Hides the prizes among the cells and brings them in.</summary>
    public void Show(List<(int Id, int LearnId)> prizes, int gold)
    {
        Reset();
        _gold = gold;
        GoldParent.Active = !BattleManager.IsChallenge;
        ChallengeParent.Active = BattleManager.IsChallenge;
        if (BattleManager.Affixes?.ChallengeRow is { } challenge) ChallengeDifficultyIcon.Sprite = UIAssistant.GetChallengeLevelIcon(challenge.Level);
        FillSlots(prizes);
        PlaySlotsShow();
    }

    /// <summary>Brings the end of the spin at once. The tweens of the lottery have been ended before.</summary>
    public void SkipAnimation()
    {
        FinishGoldCount();
        StopEffects();
        foreach (var cell in items) cell.Stop();
        foreach (int cell in _prizes) items[cell].SelectNodeSelect(quiet: true);
    }

    /// <summary>What was won, and where in the world its cell is.</summary>
    public List<(int Cell, int SkillId, Vector3 Position)> GetResultList() =>
        _prizes.ConvertAll(cell => (cell, items[cell].GetSkillId(), items[cell].Node.Position));

    protected override void Update()
    {
        UpdateGoldCount();
        foreach (var runner in _runners) runner.Tick(Time.UnscaledDelta);
    }

    void Reset()
    {
        StopEffects();
        _prizes.Clear();
        _selectedCount = 0;
        ResetGold();
    }

    void StopEffects()
    {
        _runners.Clear();
        SlotLight.Hide();
        TrainBGParticle.Stop(clear: true);
        foreach (var firework in FireWorks) firework.Stop(clear: true);
        foreach (var effect in GoldBGParticles) effect.Node.Active = false;
    }

    void FillSlots(List<(int Id, int LearnId)> prizes)
    {
        var fillers = BattleManager.SkillLearn!.GetChestDropAvaliableSkills(items.Count);
        foreach (var (i, cell) in items.Index())
        {
            cell.Reset();
            cell.SetSkillId(fillers[i], fillers[i]);
            cell.SetSoundId(i % Ticks);
        }
        // A train wins cells that lie side by side.
        bool isTrain = prizes.Count >= TrainPrizes;
        int first = Rand.Int(0, items.Count);
        var places = GameAssistant.RandomListOrder([.. Enumerable.Range(0, isTrain ? prizes.Count : items.Count)]);
        foreach (var (i, (id, learnId)) in prizes.Index())
        {
            int cell = (first + places[i]) % items.Count;
            items[cell].SetSkillId(id, learnId);
            _prizes.Add(cell);
        }
        _trainHead = (first + prizes.Count - 1) % items.Count;
    }

    void PlaySlotsShow()
    {
        const float start = .1f, next = .05f, end = .5f;
        Animator.Play("Show");
        var sequence = NewSequence().Wait(start);
        int half = items.Count / 2;
        for (int i = 0; i < half; i++)
        {
            var (one, other) = (items[i], items[i + half]);
            sequence.Call(() => { one.Show(); other.Show(); }).Wait(next);
        }
        sequence.Wait(end).Call(static () => Tell(ShowFinish));
    }

    static Sequence NewSequence() => Sequence.Of().WithId(LotteryUISlotResult.TweenId).Unscaled();
    static void Tell(string what) => WindowNavigator.BattleWindows.Listener?.Broadcast(what);
}
