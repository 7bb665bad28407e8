/*
 * Shows the selected chapter on the battle page, with the player's progress, the vitality cost and
 * the start button. Refresh reads the selection into _chapterId and draws it all; OnLanguageChange
 * writes only the texts, from the id stored last. Between OnShow and OnClose it listens for
 * vitality changes, which redraw the cost alone, and offers the start button as a guide target.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>The chapter of the next battle, how far the player came in it, and the start button.</summary>
public sealed class MainUIGameModeMainMission : MainUIGameModeBase
{
    const string StartTarget = "MainUI_ButtonStart";
    static readonly Color ClearedColor = new(174, 255, 0);

    public Text TextChapterName = null!, TextBestStage = null!, TextStart = null!;
    public ButtonCtrl ButtonStart = null!;
    public PriceCtrl VitalityCtrl = null!;
    public MainUILevelItem ChapterItem = null!;

    int _chapterId;

    public override void OnInit() => ChapterItem.Button_Click.onClick = () => QevGame.UI.OpenUI(WindowID.MissionSelectUIPanel);

    public override void SetStartClick(Action onClick) => ButtonStart.onClick = onClick;

    public override void OnShow()
    {
        QevGame.Event.AddReceiver(EventType.Main_Currency_SetVitality, OnVitality);
        GuideManager.Instance.RegisterTarget(StartTarget, ButtonStart.Node);
    }

    public override void OnClose()
    {
        QevGame.Event.RemoveReceiver(EventType.Main_Currency_SetVitality, OnVitality);
        GuideManager.Instance.UnregisterTarget(StartTarget);
    }

    public override void Refresh()
    {
        _chapterId = ChapterRules.GetSelectedMission();
        ChapterItem.Refresh(_chapterId);
        RefreshVitalityCost();
        // Comes after the id was read, because the texts are built from it.
        OnLanguageChange();
    }

    public override void OnLanguageChange()
    {
        TextStart.Value = MultiLanguageAssistant.GetLanguage("UIMainStart_Game");
        TextChapterName.Value = ChapterText.GetTitle(_chapterId);
        var progress = GameDataHub.User.Chapter;
        // With chapter 5 current, a selected chapter 3 is cleared. For chapter 5 itself the
        // survival time decides: 0 seconds reads as new, anything else is shown as the time
        // reached.
        bool cleared = _chapterId < progress.GetCurrentChapterId();
        TextBestStage.Color = cleared ? ClearedColor : Color.White;
        TextBestStage.Value = cleared ? MultiLanguageAssistant.GetLanguage("Mission_Clear")
            : progress.SurvivalSeconds == 0 ? MultiLanguageAssistant.GetLanguage("Mission_New")
            : MultiLanguageAssistant.GetLanguage("Mission_CurrentData", LanguageManager.Instance.FormatSeconds(progress.SurvivalSeconds));
    }

    void OnVitality(EventDispatcher.Event evt) => RefreshVitalityCost();

    void RefreshVitalityCost()
    {
        const int cost = Constant.VitalityCostMainMission;
        // Having exactly the cost is enough. The result only goes to the price display; the start
        // click checks the vitality for itself.
        VitalityCtrl.ShowPrice((int)CurrencyType.Power, cost, Currency.GetVitality() >= cost);
    }
}
