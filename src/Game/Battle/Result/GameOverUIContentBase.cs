namespace Brimwold;

/// <summary>What a run came to: its parts pop in one after the other, and then the way home.</summary>
public abstract class GameOverUIContentBase : Component
{
    const string MotionId = "GameOverPanelTweeningId";
    const int VictorySound = 26, DefeatSound = 14;

    /// <summary>How a part pops in: from this size, over that one.</summary>
    const float PopStart = .5f, PopMax = 1.2f;

    /// <summary>In seconds. So many cells of the loot pop in, the rest is there at once.</summary>
    const float LootFade = .1f, LootPause = .1f;
    const int CellsOneByOne = 15;

    /// <summary>Room for the one who did it, and how far the small ones grow.</summary>
    const float CulpritWidth = 330, CulpritHeight = 325, CulpritScale = 2;

    // Texts by their number.
    const int KeptAll = 98, HalfLeft = 99;

    public ButtonCtrl ButtonBack = null!, ButtonDpsMeter = null!;
    public Animator Animator = null!;
    public Text TextButtonBack = null!, TextNewRecord = null!, TextBestRecord = null!, TextKillCount = null!, Text_Chapter = null!, Text_Time = null!, TextCulprit = null!;
    public Node TitleRoot = null!, NewRecordRoot = null!, ContentRoot = null!, BestRoot = null!, KillCountRoot = null!, BackgroundRoot = null!;
    public Node[] VictoryNodes = [], DefeatNodes = [];
    public Node CulpritSign = null!;
    public Rig Culprit = null!;

    // Not where nothing is found.
    public Node? ItemRoot, rewardLayoutGroup;
    public Image? ItemRootBG;
    public RewardItemCtrl? rewardItem;

    /// <summary>The way home has begun.</summary>
    protected bool IsClosing { get; private set; }

    protected GameOverResult Result { get; private set; } = null!;

    /// <summary>What comes between the title and the numbers.</summary>
    protected virtual Node? Emblem => null;

    /// <summary>A time that was not reached before counts.</summary>
    protected virtual bool HasRecord => true;

    public void Show(GameOverResult result)
    {
        Stop();
        (Result, IsClosing) = (result, false);
        TextButtonBack.Key = "确定";
        TextNewRecord.Key = "NewRecord";
        OnShow();
        BrimwoldNetwork.DoGameEnd();
        TextBestRecord.Key = $"BestRecord({UIAssistant.GetGameTimeString(Math.Max(BattleManager.GetBestSurviveTime(BattleManager.MissionId), result.SurviveSeconds))})";
        TextKillCount.Value = $"{result.KillCount}";
        Text_Time.Value = UIAssistant.GetGameTimeString(result.SurviveSeconds);
        GameModules.SetPause(true);
        GameAssistant.SetActiveAll(VictoryNodes, result.Finish);
        GameAssistant.SetActiveAll(DefeatNodes, !result.Finish);
        ShowCulprit();
        Present();
        PlayMusic(result.Finish ? VictorySound : DefeatSound);
    }

    /// <summary>Nothing pops in any more.</summary>
    public static void Stop() => Tweens.Kill(MotionId);

    /// <summary>The key of the device leads home only where nothing else is offered.</summary>
    public virtual void OnBackButtonClick() { }

    /// <summary>Goes home, once.</summary>
    public void OnButtonBackClick()
    {
        if (IsClosing) return;
        IsClosing = true;
        WindowNavigator.OpenWithTransition(ReturnToMainMenu);
    }

    protected abstract void OnShow();

    /// <summary>Goes home, also while the parts still pop in. What is struck before anybody can have seen them means the battle.</summary>
    protected void LeaveByKey()
    {
        if (!Group.HasNews) OnButtonBackClick();
    }

    protected static void ShowChapter(Text text) => text.Key = $"MissionId({BattleManager.MissionId})";

    protected override void Wake()
    {
        ButtonBack.onClick = OnButtonBackClick;
        ButtonDpsMeter.onClick = static () => QevGame.UI.OpenUI(WindowID.InGameDpsMeter);
    }

    protected override void Update()
    {
        if (Input.WentDown(Key.Pad0)) LeaveByKey();
    }

    /// <summary>Whoever stays longer than the fanfare does not sit in silence.</summary>
    static void PlayMusic(int fanfare)
    {
        if (QevGame.Sound is not { } sound) return;
        sound.PlayUI(fanfare, 1);
        Sequence.Of().WithId(MotionId).Unscaled().Wait(sound.GetLength(fanfare)).Call(() =>
        {
            if (BattleManager.State == BattleState.GameOver) sound.PlayWaltz();
        });
    }

    /// <summary>Beside the hero sits whoever hit him last; somebody else when he was not hit.</summary>
    void ShowCulprit()
    {
        var monster = CsvAssistant.GetEntityCsv().GetRowByKey(BattleManager.PlayerState?.HurtBy ?? 0);
        CulpritSign.Active = monster != null;
        if (monster == null) return;
        TextCulprit.Key = $"{monster.NameId}";
        MonsterFigures.Show(Culprit, monster);
        if (Skeleton.Get(Culprit.Figure)?.Box is { } box)
            Culprit.Node.LocalScale = new(Math.Min(CulpritScale, Math.Min(CulpritWidth / box.Width, CulpritHeight / box.Height)));
    }

    void Present()
    {
        bool timed = !Result.Finish && HasRecord, hasBest = timed && BattleManager.KeepsRecord(BattleManager.MissionId);
        var motion = Sequence.Of().WithId(MotionId).Unscaled();
        Node?[] parts = [BackgroundRoot, TitleRoot, Emblem, Text_Chapter.Node, timed && Result.IsNewRecord ? NewRecordRoot : null, ContentRoot, hasBest ? BestRoot : null, KillCountRoot];
        foreach (var part in (Node[])[NewRecordRoot, BestRoot]) part.Active = false;
        // The time has its card to itself.
        if (!hasBest) Text_Time.Node.Parent!.Box!.At(Align.Center);
        foreach (var part in parts)
            if (part != null)
            {
                part.Active = false;
                UIAssistant.DoSequencePopupScale(motion, part, PopStart, PopMax);
            }
        AppendRewardItems(motion);
        motion.Call(() => Animator.Play("Show"));
    }

    /// <summary>What the mission gives, with a word on how much of it is left, then what was found.</summary>
    void AppendRewardItems(Sequence motion)
    {
        if (ItemRoot == null || rewardItem == null) return;
        ItemRoot.Active = Result.AllRewards.Count > 0;
        if (!ItemRoot.Active) return;
        var given = Result.FinishRewardItems.ConvertAll(AddCell);
        foreach (var cell in given) cell.ShowCorner(Result.Finish ? KeptAll : HalfLeft);
        List<RewardItemCtrl> cells = [.. given, .. Result.DropRewards.Select(AddCell)];
        ItemRootBG!.Color = ItemRootBG.Color.WithAlpha(0);
        motion.Append(ItemRootBG.FadeTo(1, LootFade));
        foreach (var cell in cells.Take(CellsOneByOne)) motion.Call(() => PopIn(cell)).Wait(LootPause);
        motion.Call(() => cells.ForEach(static cell => cell.SetRootVisible(true)));
    }

    RewardItemCtrl AddCell(ItemData item)
    {
        var node = rewardItem!.Node.Copy(rewardLayoutGroup!);
        node.Active = true;
        var cell = node.Get<RewardItemCtrl>()!;
        cell.SetData(item.ItemId, item.Count);
        cell.OnClickAction = RewardItemCtrl.ShowInfo;
        cell.SetRootVisible(false);
        return cell;
    }

    static void PopIn(RewardItemCtrl cell)
    {
        cell.SetRootVisible(true);
        cell.PlayScaleAnim();
        QevGame.Sound?.PlayUI(Const.Sound.UICommon_RewardShow, 1);
    }

    static void ReturnToMainMenu()
    {
        GameModules.SetPause(false);
        QevGame.UI.CloseUI(WindowID.InGameGameOver);
        BattleManager.GameFinish();
        GameLogicManager.Instance.ChangeStrategy(GameLogicState.Outside, true);
    }
}
