namespace Brimwold.Server;

/// <summary>The player's data was written by a newer game, and stays as it is.</summary>
public sealed class NewerDataException(string message) : Exception(message);
