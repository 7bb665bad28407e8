namespace Brimwold.Engine;

/// <summary>
/// Stands for one entity. It may be kept: once the entity is deleted it stands for nothing any more, and whatever is asked of it or
/// done to it is harmless. The default value never stands for anything.
/// </summary>
/// <param name="Serial">Given once in a process, to no other entity in any world.</param>
public readonly record struct Entity(int Slot, int Serial);
