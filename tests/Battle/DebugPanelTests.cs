/*
 * Works the developers' panel as a person would, by typing into its items and pressing their
 * buttons, and checks the effect on the hero, his weapons, the waves and the enemies. The panel
 * pauses the game while it is open, so effects that need the battle to move are checked only after
 * Leave has closed it and a step has passed. Messages shown to the player gather in a list from
 * construction on.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>What a developer switches in a battle, with the real panel.</summary>
[Collection("Game")]
public sealed class DebugPanelTests : BattleTest
{
    readonly List<string?> _tips = [];

    public DebugPanelTests()
    {
        GameTemplates.Register();
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => _tips.Add(tip.GetString(0)));
    }

    static BattlePlayerState Hero => BattleManager.PlayerState!;

    [Fact]
    public void Outside_of_battles_it_says_no()
    {
        var panel = OpenPanel();
        // Items on pages that are not shown are included, as they have to refuse as well.
        foreach (var item in panel.Node.AllBelow<SettingDebugItemBase>(inactive: true))
            if (item is BattleNumber or BattleSwitch) item.SubmitBtn!.onClick!();
        // The check of the texts below would also pass on an empty list.
        Assert.NotEmpty(_tips);
        Assert.All(_tips, static tip => Assert.Equal("该参数只允许在游戏中设置。", tip));
        Assert.True(GameModules.IsPaused);
        QevGame.UI.CloseUI(WindowID.SettingDebugUIPanel);
        Assert.False(GameModules.IsPaused);
    }

    [Fact]
    public void In_a_battle_every_item_does_what_it_says()
    {
        Enter();
        Fight(2);
        var panel = OpenPanel();
        Submit<SettingDebugInGamePlayerApCtrl>("many");
        // Exactly one message: the text that is no number was refused, and nothing else has
        // complained so far.
        Assert.Equal(["只允许输入数字"], _tips);

        Submit<SettingDebugInGamePlayerApCtrl>("500");
        Submit<SettingDebugAddAtkCtrl>("20");
        Submit<SettingDebugInGamePlayerHpMaxCtrl>("3000");
        Submit<SettingDebugAddHpMaxCtrl>("-1000");
        // Setting and adding build on each other: 500 + 20 = 520 attack and 3000 - 1000 = 2000
        // health.
        Assert.Equal((520, 2000), ((int)MathF.Round(BattleUnitRegistry.PlayerStats.GetAp()), Hero.MaxHp));

        Submit<SettingDebugInGamePlayerInvincibleCtrl>("");
        Assert.False(Hero.Accepts(1));
        panel.Node.GetBelow<SettingDebugInGamePlayerInvincibleCtrl>()!.ResetBtn!.onClick!();

        var weapon = panel.Node.GetBelow<SettingDebugInGamePlayerWeaponCtrl>()!;
        Submit<SettingDebugInGamePlayerWeaponCtrl>("10021");
        Assert.Contains(10021, WeaponManager.Instance.GetIds);
        Assert.Equal(CsvAssistant.GetWeaponCsv().GetRowByKey(10021)!.Desc, weapon.TextWeaponName.Value);
        weapon.SubmitBtn1.onClick!();
        Assert.DoesNotContain(10021, WeaponManager.Instance.GetIds);
        // Typing alone looks up the name; nothing is submitted for it.
        weapon.Input_field!.Value = "1";
        Assert.Equal("无效id", weapon.TextWeaponName.Value);

        // Noted before the wave changes and the monsters come, so that both can be compared with
        // it.
        int wave = BattleManager.WaveManager!.CurrentWaveId, enemies = GoManager.EnemyCount;
        Submit<SettingDebugLayerCtrl>("2");
        Assert.NotEqual(wave, BattleManager.WaveManager.CurrentWaveId);
        Submit<SettingDebugAddMonsterCtrl>("11001,7");
        Leave();
        // At least seven more, as the new wave may send enemies of its own.
        Assert.True(GoManager.EnemyCount >= enemies + 7);

        // The old panel was closed, and Submit reads this variable, so it must be set again after
        // each opening.
        panel = OpenPanel();
        panel.Node.GetBelow<SettingDebugRoleCtrl>()!.ClearMonsterBtn.onClick!();
        Leave();
        // Fewer than the seven that were added; a few may already have come anew in the one step
        // since.
        Assert.InRange(GoManager.EnemyCount, 0, 6);

        panel = OpenPanel();
        Submit<SettingDebugInGamePlayerSkillPopCtrl>("1");
        Leave();
        StepUntil(static () => QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out _));

        static void Leave()
        {
            QevGame.UI.CloseUI(WindowID.SettingDebugUIPanel);
            Steps(1);
        }

        void Submit<T>(string text) where T : SettingDebugItemBase
        {
            var item = panel.Node.GetBelow<T>()!;
            // Items without a field are only pressed, and the text given for them is ignored.
            if (item.Input_field != null) item.Input_field.Value = text;
            item.SubmitBtn!.onClick!();
        }
    }

    static UIBase OpenPanel()
    {
        QevGame.UI.OpenUI(WindowID.SettingDebugUIPanel);
        return QevGame.UI.TryGetUI(WindowID.SettingDebugUIPanel, out var window) ? window : throw new InvalidOperationException("it is closed");
    }
}
