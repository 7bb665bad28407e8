namespace Brimwold;

/// <summary>What the notice board is opened with.</summary>
public sealed record NotificationBoardParam(NotificationBoardManager.BoardType Kind, string? Msg);
