namespace Brimwold;

/// <summary>What a step does instead of pointing at its target. The table names it; one object serves all steps that do.</summary>
public abstract class GuideActionBase
{
    public abstract void DoAction(GuideData step);

    /// <summary>When the step is done, before the next one.</summary>
    public virtual void DoActionAfterGuide(GuideData step) { }

    public virtual void OverThisGuide() { }

    /// <returns>Null for an unknown name.</returns>
    public static GuideActionBase? Create(string name) => name switch
    {
        nameof(GameIn_JoyGuide) => new GameIn_JoyGuide(),
        nameof(GameIn_SkillGuide) => new GameIn_SkillGuide(),
        nameof(MainUI_Shop_ScrollToDiamon) => new MainUI_Shop_ScrollToDiamon(),
        _ => null,
    };
}

/// <summary>Brings the boxes of the shop into sight before it points at one.</summary>
public sealed class MainUI_Shop_ScrollToDiamon : GuideActionBase
{
    public override void DoAction(GuideData step)
    {
        QevGame.Event.PushEvent(EventType.GotoShop, Main.isCn ? ShopSectionData.DiamondBox_CN.Key : ShopSectionData.DiamondBox.Key);
        GuideManager.Instance.ShowGuidePanel();
    }
}

/// <summary>How to walk, in the first battle.</summary>
public sealed class GameIn_JoyGuide : GuideActionBase
{
    public override void DoAction(GuideData step)
    {
        if (!QevGame.UI.TryGetUI(WindowID.GuideFirstBattleUIPanel, out _)) QevGame.UI.OpenUI(WindowID.GuideFirstBattleUIPanel);
    }
}

/// <summary>What the crystals are for, at the first choice of a skill.</summary>
public sealed class GameIn_SkillGuide : GuideActionBase
{
    public override void DoAction(GuideData step)
    {
        if (!QevGame.UI.TryGetUI(WindowID.GuideFirstBattleUIPanel, out var window)) QevGame.UI.OpenUI(WindowID.GuideFirstBattleUIPanel);
        else (window as BattleGuideUIPanelCtrl)?.CheckViewShow();
    }
}
