namespace Brimwold;

/// <param name="key">The <see cref="GameMode"/> in which the battle was lost.</param>
public sealed record LoseTriggerArgs(int key);
