/*
 * Debug rows that change the running battle by what a developer types. BattleNumber holds the
 * common path: the submit button leads to OnSubmit, which checks for a battle, parses the field,
 * notes a step for analytics and hands the number to the subclass's Change. The monster and
 * modifier rows take comma-separated lists instead and share ReadList, while the weapon row gives
 * both of its buttons the same checks. Nothing is kept here; the effects go to BattleManager,
 * BattleTools, BattleUnitRegistry, EntityFactory or WeaponManager.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Takes a number, and changes the running battle by it.</summary>
public abstract class BattleNumber(string step) : SettingDebugItemBase
{
    protected override void OnSubmit()
    {
        // The battle is checked first, so a bad number outside a battle gives one message and not
        // two. Only a number that is accepted gets noted.
        if (!RequireInBattle() || !Read(Typed, out int number)) return;
        Note(step);
        Change(number);
    }

    protected abstract void Change(int number);
}

public sealed class SettingDebugInGamePlayerApCtrl() : BattleNumber("Ap")
{
    protected override void Change(int number) => BattleTools.SetAttack(number);
}

public sealed class SettingDebugInGamePlayerHpMaxCtrl() : BattleNumber("MaxHp")
{
    protected override void Change(int number) => BattleTools.SetMaxHp(number);
}

public sealed class SettingDebugAddAtkCtrl() : BattleNumber("AddAp")
{
    /// <summary>
    /// SetAttack takes a total, so the gain is put on top of the present attack: 120 with 30 typed
    /// asks for 150.
    /// </summary>
    protected override void Change(int number) => BattleTools.SetAttack(BattleManager.GetPlayerAtk() + number);
}

public sealed class SettingDebugAddHpMaxCtrl() : BattleNumber("AddHp")
{
    protected override void Change(int number) => BattleTools.SetMaxHp(BattleManager.PlayerState!.MaxHp + number);
}

/// <summary>Percent of his health.</summary>
public sealed class SettingDebugRecoverCtrl() : BattleNumber("Heal")
{
    protected override void Change(int number) => BattleManager.PlayerState!.RecoverHp(number, HealSource.Skill);
}

/// <summary>So many choices of skills, one after the other.</summary>
public sealed class SettingDebugInGamePlayerSkillPopCtrl() : BattleNumber("Skill")
{
    protected override void Change(int number)
    {
        for (int i = 0; i < number; i++) BattleManager.AddPendingLevelUp();
        Tell($"添加了{number}次技能弹出");
    }
}

/// <summary>A weapon or supply by its id, as if he had chosen it.</summary>
public sealed class SettingDebug_SkillCtrl() : BattleNumber("Learn")
{
    protected override void Change(int number) => BattleManager.LearnSkill(number);
}

/// <summary>So many waves further on.</summary>
public sealed class SettingDebugLayerCtrl() : BattleNumber("Wave")
{
    /// <summary>
    /// Reset goes back to one wave rather than to an empty field, which submit would refuse.
    /// </summary>
    public override void OnReset() => Typed = "1";

    protected override void Change(int number)
    {
        for (int i = 0; i < number; i++) BattleManager.WaveManager?.EndWaveNow();
    }
}

/// <summary>Monsters around the hero: "11001" or, for a crowd, "11001,50".</summary>
public sealed class SettingDebugAddMonsterCtrl : SettingDebugItemBase
{
    const float Distance = 6;

    protected override void OnSubmit()
    {
        if (!RequireInBattle()) return;
        // Both an empty field and an id that is no monster end here. A part that can't be read
        // arrives as 0 and has to pass IsMonster like any other id.
        if (SettingDebug_Modifier.ReadList(Typed) is not [var id, ..] numbers || !BattleManager.IsMonster(id))
        {
            Refuse("无效id");
            return;
        }
        // "11001,50" makes 50; "11001", "11001,0" and "11001,-3" each make one.
        int count = numbers.ElementAtOrDefault(1) is > 0 and var asked ? asked : 1;
        for (int i = 0; i < count; i++)
        {
            // Spreads them evenly on a circle: with four, the offsets (x, z) are (0, 6), (6, 0),
            // (0, -6) and (-6, 0).
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            EntityFactory.CreateEntity(id, BattleManager.PlayerState!.Position + new Vector3(sin, 0, cos) * Distance, EntitySpawnKind.EnemyFollow);
        }
    }
}

/// <summary>Attributes of the hero by their ids, each with what it gains: "19,50,22,5".</summary>
public sealed class SettingDebug_Modifier : SettingDebugItemBase
{
    /// <summary>What is no number counts as 0.</summary>
    public static int[] ReadList(string text) => text == "" ? [] : [.. text.Split(',').Select(static part => IsNumber(part, out int number) ? number : 0)];

    protected override void OnSubmit()
    {
        if (Typed == "" || !RequireInBattle()) return;
        // "19,50,22,5" becomes the pairs (19, 50) and (22, 5). An odd number left at the end, or
        // an id outside the bounds of Stat, is skipped without a message.
        foreach (var pair in ReadList(Typed).Chunk(2))
            if (pair is [> Stat.Unknow and < Stat.Count, var gain]) BattleUnitRegistry.AddDynamicModifier(pair[0], gain);
        // Once for the whole list, after the last modifier is added.
        BattleUnitRegistry.RefreshPlayerStats();
    }
}

/// <summary>A weapon beside those that he has learned.</summary>
public sealed class SettingDebugInGamePlayerWeaponCtrl : SettingDebugItemBase
{
    public ButtonCtrl SubmitBtn1 = null!;
    public Text TextWeaponName = null!;

    protected override void Wake()
    {
        // The base ties submit and reset to their buttons; this row then adds its second button.
        base.Wake();
        SubmitBtn1.onClick = () => Change(WeaponManager.Instance.RemoveWeapon);
        Input_field!.onChange = OnWeaponIdChanged;
    }

    protected override void OnSubmit() => Change(static id =>
    {
        Note("Weapon");
        WeaponManager.Instance.AddWeapon(id, true, null);
    });

    void Change(Action<int> weapon)
    {
        if (RequireInBattle() && Read(Typed, out int id)) weapon(id);
    }

    /// <summary>
    /// Runs at each change of the text: blank while it is no number, "无效id" when the table has no
    /// such row.
    /// </summary>
    void OnWeaponIdChanged(string text) =>
        TextWeaponName.Value = !IsNumber(text, out int id) ? "" : CsvAssistant.GetWeaponCsv().GetRowByKey(id)?.Desc ?? "无效id";
}
