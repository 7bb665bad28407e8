namespace Brimwold;

/// <summary>Whether the carnival runs for this player, or the server is just being asked.</summary>
public enum CarnivalState { On, Off, OnConnecting, ConnectFailed }
