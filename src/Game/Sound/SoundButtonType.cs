namespace Brimwold;

/// <summary>How a button sounds: rows of the sound table.</summary>
public enum SoundButtonType { eNone = 0, eButton_Small = 2, eButton_Big = 3 }
