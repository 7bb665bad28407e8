namespace Brimwold.Arena;

/// <summary>What the hero has earned in this shift.</summary>
sealed class Score
{
    public int Kills { get; set; }
    public int Gold { get; set; }
    public int Level { get; private set; } = 1;
    public int Experience { get; private set; }

    /// <summary>Experience that leads to the next level.</summary>
    public int Needed => 4 + 4 * (Level - 1) + (Level - 1) * (Level - 1) / 3;

    public event Action? LevelUp;

    public void Learn(int experience)
    {
        Experience += experience;
        while (Experience >= Needed)
        {
            Experience -= Needed;
            Level++;
            LevelUp?.Invoke();
        }
    }
}
