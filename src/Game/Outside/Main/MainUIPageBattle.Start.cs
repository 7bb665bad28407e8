namespace Brimwold;

// From the start button into the battle.
public sealed partial class MainUIPageBattle
{
    /// <summary>A tap that came for another page must not begin a battle.</summary>
    const float StartDelay = .8f;

    /// <summary>In game time. Never, while a battle is about to begin.</summary>
    float _canStartAt = float.PositiveInfinity;

    void DelayStart() => _canStartAt = Time.Now + StartDelay;

    void OnStartClick()
    {
        // News that came under his finger would be lost with the screen. Before he hears of the next chapter, he would play the one that he has passed.
        if (Time.Now < _canStartAt || QevGame.UI.ShowsPop || GameDataHub.User.Chapter.ChapterCleared) return;
        if (!BattleEntry.HasStamina(Constant.VitalityCostMainMission)) return;
        int mission = ChapterRules.GetSelectedMission();
        if (MissionCheck.FindFault(mission) is { } fault)
        {
            GLog.LogError("No battle: {0}.", fault);
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_DataFindError);
            return;
        }
        _canStartAt = float.PositiveInfinity;
        Currency.ConsumeVitality(Constant.VitalityCostMainMission);
        BattleEntry.Prepare(mission);
        WindowNavigator.OpenWithTransition(() =>
        {
            _canStartAt = 0;
            BattleEntry.Enter(GameMode.MainMission, mission);
        });
    }
}
