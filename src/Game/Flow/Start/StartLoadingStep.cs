namespace Brimwold;

/// <summary>What the start panel says the game is doing.</summary>
public enum StartLoadingStep { eStartUp, eDownloadResources, eInit, eLogin, eEnterGame }
