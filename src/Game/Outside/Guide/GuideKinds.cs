namespace Brimwold;

/// <summary>What a step waits for.</summary>
public enum GuideTriggerKind
{
    NULL, ViewOpen, ViewClose, ChangeMainViewTab,

    /// <summary>A step is done.</summary>
    GuideOver,

    /// <summary>A group is done, or suspended.</summary>
    GuideGroupOver,
    MainDownButton = 51, OnlyMainUI, CustomizeString = 99,
}

/// <summary>What must hold before a step begins. Those that are not asked for always do.</summary>
public enum GuideConditionKind
{
    /// <summary>A whole group is done.</summary>
    GuideOver = 1, Level, Diamond, Item, CompletePVELevel, FunctionOpen = 41, HaveNoBattle, OnlyMainPanel, SpecialState = 200, NotOpen = 999,
}

/// <summary>What ends a step.</summary>
public enum GuideCompleteKind { ButtonClick = 1, ButtonDown, ButtonUp, ViewClose = 11, ViewOpen, TargetPositionChange = 21, MainDownButton = 51, SpecialString = 999 }

/// <summary>What is drawn around the target.</summary>
public enum GuideStyleKind { None, Arrow, Hand, Circle, Tips, GrayMask, BattleHand, BattleTips, HandDrag = 11, HandDragOffset }
