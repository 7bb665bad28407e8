namespace Brimwold;

/// <summary>Where a link leads.</summary>
public enum AppLinkTarget { eNone, eHome, eMaxChapter, eEquipPanel, eChallengePanel, eTalentPanel, eFesCarnivalPanel, eShopPanel, eFirstPayPanel, eLevelInvestPanel }
