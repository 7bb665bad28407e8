namespace Brimwold;

/// <summary>Pieces of music that can play at the same time.</summary>
public enum MusicPlayLayer { Main, Battle, Special }
