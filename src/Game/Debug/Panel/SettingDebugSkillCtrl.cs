/*
 * Two debug components that work on the same game state as the single rows. SettingDebugSkillCtrl
 * gathers skill, attack, health, gold, two debug displays and speed; changes to the hero pass
 * through InBattle, and those that alter a label pass through Show. SettingDebugSpeedCtrl is a
 * lone speed button. Both read the speed through BattleTools, so neither keeps a flag of its own.
 */
namespace Brimwold;

/// <summary>The hero's numbers, gold and speed in one place.</summary>
public sealed class SettingDebugSkillCtrl : Component
{
    public QevInput mInput_SkillID = null!, mInput_Attack = null!, mInput_HPMax = null!, CoinInput = null!;
    public ButtonCtrl Button_Skill = null!, Button_Attack = null!, Button_HPMax = null!, CoinButton = null!, AimDebugButton = null!, BlockDebugButton = null!, SpeedBtn = null!;
    public Text Text_SkillName = null!, AimDebugText = null!, BlockText = null!, SpeedText = null!;

    static PlayerPrefsManager Settings => PlayerPrefsManager.Instance;

    protected override void Wake()
    {
        // A name shown for the former id would not fit the new one.
        mInput_SkillID.onChange = _ => Text_SkillName.Value = "";
        Button_Skill.onClick = () => InBattle(mInput_SkillID, BattleManager.LearnSkill);
        Button_Attack.onClick = () => InBattle(mInput_Attack, BattleTools.SetAttack);
        Button_HPMax.onClick = () => InBattle(mInput_HPMax, BattleTools.SetMaxHp);
        CoinButton.onClick = OnCoinClick;
        AimDebugButton.onClick = () => Show(() => Settings.SetIfShowAimDebug(!Settings.GetIfShowAimDebug()));
        BlockDebugButton.onClick = () => Show(() => Settings.SetIfShowBlockDebug(!Settings.GetIfShowBlockDebug()));
        SpeedBtn.onClick = () => Show(BattleTools.ToggleSpeed);
        // No change, only the first labels.
        Show(null);
    }

    static void InBattle(QevInput field, Action<int> change)
    {
        // A missing battle is told, but text that is no number is passed over silently, because
        // IsNumber is used here and not Read.
        if (SettingDebugItemBase.RequireInBattle() && SettingDebugItemBase.IsNumber(field.Value, out int number)) change(number);
    }

    void OnCoinClick()
    {
        // Gold belongs to the user's data, so no battle is needed. A negative number is passed on
        // as it is.
        if (SettingDebugItemBase.IsNumber(CoinInput.Value, out int gold)) GameDataHub.User.AddGold(gold);
    }

    void Show(Action? change)
    {
        // The change comes first, since the labels below are read back from the settings and the
        // game speed.
        change?.Invoke();
        AimDebugText.Value = Settings.GetIfShowAimDebug() ? "AimLog Show" : "AimLog Hide";
        BlockText.Value = $"显示卡死 {Settings.GetIfShowBlockDebug()}";
        SpeedText.Value = BattleTools.IsFast ? "点击恢复速度" : "点击加速";
    }
}

public sealed class SettingDebugSpeedCtrl : Component
{
    public ButtonCtrl SpeedCtrlBtn = null!;
    public Text ButtonText = null!;

    protected override void Wake()
    {
        SpeedCtrlBtn.onClick = () =>
        {
            BattleTools.ToggleSpeed();
            Show();
        };
        Show();
    }

    void Show() => ButtonText.Value = BattleTools.IsFast ? "恢复速度" : "点击加速";
}
