namespace Brimwold;

/// <summary>The kinds of battles; the number is what the server is told.</summary>
public enum GameMode { None, MainMission, Challenge, Daily }
