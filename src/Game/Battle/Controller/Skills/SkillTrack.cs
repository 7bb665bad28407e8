namespace Brimwold;

/// <summary>Levels of one thing that the hero may learn, of which he holds one. The last digit of an id is its level.</summary>
public abstract class SkillTrack
{
    const int None = -1;

    /// <summary>−1 when he holds none.</summary>
    public int CurrentId { get; private set; } = None;
    public bool IsHeld => CurrentId != None;

    /// <summary>The level that he has of the plain ones.</summary>
    public int Level => IsHeld && IsNormal(CurrentId) ? LevelOf(CurrentId) : 0;
    public int MaxLevel { get; protected set; }

    /// <summary>What a chest can still add.</summary>
    public int RemainingLevels => Level > 0 ? Math.Max(MaxLevel - Level, 0) : 0;

    public void ClearCurrent() => CurrentId = None;

    /// <returns>What he held before.</returns>
    public virtual int SetCurrent(int id)
    {
        int before = CurrentId;
        CurrentId = id;
        return before;
    }

    protected abstract bool IsNormal(int id);

    protected static int LevelOf(int id) => id % 10;
}
