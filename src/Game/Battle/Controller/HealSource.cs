namespace Brimwold;

/// <summary>Why the hero is healed.</summary>
public enum HealSource { Editor, Skill, Meat, LevelUp, Reborn }
