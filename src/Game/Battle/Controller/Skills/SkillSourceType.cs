namespace Brimwold;

/// <summary>How a group of weapons first came to the hero.</summary>
public enum SkillSourceType { None, Equipment, SkillLearn }
