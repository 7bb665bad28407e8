using System.Globalization;

namespace Brimwold;

/// <summary>A row of the panel: a value, and buttons that do something with it. Its template may leave out what it does not use.</summary>
public abstract class SettingDebugItemBase : Component
{
    public QevInput? Input_field;
    public ButtonCtrl? SubmitBtn, ResetBtn;

    protected string Typed
    {
        get => Input_field?.Value ?? "";
        set { if (Input_field != null) Input_field.Value = value; }
    }

    public virtual void OnReset() => Typed = "";

    protected override void Wake()
    {
        if (SubmitBtn != null) SubmitBtn.onClick = OnSubmit;
        if (ResetBtn != null) ResetBtn.onClick = OnReset;
    }

    protected virtual void OnSubmit() { }

    /// <summary>Tells the developer when there is no battle.</summary>
    public static bool RequireInBattle()
    {
        if (!GameModules.IsInBattle) Refuse("该参数只允许在游戏中设置。");
        return GameModules.IsInBattle;
    }

    public static bool IsNumber(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);

    /// <summary>Tells the developer when it is none.</summary>
    protected static bool Read(string text, out int number)
    {
        if (IsNumber(text, out number)) return true;
        Refuse("只允许输入数字");
        return false;
    }

    protected static void Tell(string text) => GameUtils.Tips.ShowTipsInfo(text, TipsLogType.eInfo);
    protected static void Refuse(string text) => GameUtils.Tips.ShowTipsInfo(text, TipsLogType.eError);
    protected static void Note(string step) => QevGame.Sdk.Analytics?.Track_Dev_Step(step);
}
