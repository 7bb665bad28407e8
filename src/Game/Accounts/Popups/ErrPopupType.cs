namespace Brimwold;

/// <summary>What follows when a message is closed.</summary>
public enum ErrPopupType { Usually, ExitGame, Back2Login, Back2Identity, OpenTimeRemain }
