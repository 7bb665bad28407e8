namespace Brimwold;

/// <summary>Something that the player is shown once after logging in. The times are the server's.</summary>
/// <param name="TemplatePath">What shows it in the window of these activities.</param>
public sealed record LoginActivityEntry(int ActivityId, ulong StartTimestamp, ulong EndTimestamp, string TemplatePath);
