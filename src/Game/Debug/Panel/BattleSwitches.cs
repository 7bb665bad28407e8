/*
 * Debug rows that set flags on the running battle's BattleTimeScaleState. In BattleSwitch submit
 * means on and reset means off; both go through Switch, which checks for a battle, calls the
 * subclass's setter, notes a step and shows a tip. The one-key row sets four of these flags at
 * once, and the last row has two buttons that act only during a battle.
 */
namespace Brimwold;

/// <summary>Switches something in the running battle on and off.</summary>
public abstract class BattleSwitch(string name, string? stepOn, string stepOff, Action<BattleTimeScaleState, bool> set) : SettingDebugItemBase
{
    public override void OnReset() => Switch(false);
    protected override void OnSubmit() => Switch(true);

    void Switch(bool on)
    {
        // Without a battle the developer is told; with a battle but no state yet, nothing happens
        // and nothing is said.
        if (!RequireInBattle() || BattleManager.TimeScaleState is not { } state) return;
        set(state, on);
        // A null step is not noted, for a row that does its own noting.
        if ((on ? stepOn : stepOff) is { } step) Note(step);
        Tell(name + (on ? "开启" : "关闭"));
    }
}

public sealed class SettingDebugInGamePlayerInvincibleCtrl() : BattleSwitch("无敌", "InvOn", "InvOff", static (state, on) => state.invincible = on);
/// <summary>
/// Both directions note the same step, so the analytics can't tell on from off here.
/// </summary>
public sealed class SettingDebugInGamePlayerIgnoreLotteryPopCtrl() : BattleSwitch("老虎机屏蔽", "IgnSlot", "IgnSlot", static (state, on) => state.ignoreLotteryPop = on);
public sealed class SettingDebugInGamePlayerIgnoreSkillPopCtrl() : BattleSwitch("升级面板蔽", "IgnSkill", "IgnSkill", static (state, on) => state.ignoreSkillPop = on);

/// <summary>
/// The step for on is null because OnSubmit notes it before the battle check; with a step here as
/// well, it would be noted twice in a battle.
/// </summary>
public sealed class SettingDebugInGamePlayerSkillRefreshCtrl() : BattleSwitch("无限刷新技能", null, "Reselect", static (state, on) => state.freeReselect = on)
{
    /// <summary>Noted without a battle, too.</summary>
    protected override void OnSubmit()
    {
        Note("Reselect");
        base.OnSubmit();
    }
}

/// <summary>A hero for whoever wants to look at a battle, and not to win it.</summary>
public sealed class SettingDebugInGamePlayerOneKeyDebugCtrl : SettingDebugItemBase
{
    const int Attack = 99999;

    protected override void OnSubmit()
    {
        // Noted before the check, so a press outside a battle counts too.
        Note("OneKey");
        if (!RequireInBattle() || BattleManager.TimeScaleState is not { } state) return;
        state.invincible = state.freeReselect = state.ignoreSkillPop = state.ignoreLotteryPop = true;
        // A total and not a gain: SetAttack works out what is missing from the present attack.
        BattleTools.SetAttack(Attack);
    }
}

/// <summary>Ends what lies on the street, or what could be resumed.</summary>
public sealed class SettingDebugRoleCtrl : Component
{
    public ButtonCtrl SuicideBtn = null!, ClearMonsterBtn = null!;

    protected override void Wake()
    {
        SuicideBtn.onClick = static () => Do(static () => GameDataHub.Battle.ResetBattleData(false));
        ClearMonsterBtn.onClick = static () => Do(BattleTools.KillMonsters);
    }

    static void Do(Action what)
    {
        if (GameModules.IsInBattle) what();
        else GameUtils.Tips.ShowTipsInfo("该参数只允许在对局中设置。", TipsLogType.eError);
    }
}
