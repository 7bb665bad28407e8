namespace Brimwold;

/// <summary>What the player waits for while the waiting window is shown.</summary>
public enum NetDoingType { netdoing_http = 1, netdoing_purchase = 10, netdoing_sync = 20 }
