namespace Brimwold.Balance;

/// <summary>What was seen in one run from its start to its end.</summary>
sealed class Run
{
    /// <param name="Lost">Health bars in this minute.</param>
    public sealed record Minute(float Level, float Kills, float Enemies, float Health, float Lost);

    /// <summary>Of one weapon.</summary>
    /// <param name="All">What all weapons did while he had it.</param>
    public readonly record struct Share(long Harm, long All);

    /// <summary>As he came.</summary>
    public float Attack { get; set; }
    public float Health { get; set; }

    /// <summary>With which he came.</summary>
    public string Gun { get; set; } = "";

    public bool Won { get; set; }
    public int Seconds { get; set; }
    public int Wave { get; set; }
    public int Gold { get; set; }
    public int Kills { get; set; }
    public int Learned { get; set; }

    /// <summary>When a weapon evolved first, 0 for never.</summary>
    public int FirstEvolution { get; set; }
    public int Evolutions { get; set; }

    /// <summary>Weapons at their last level, and how many of them can't evolve for want of a supply.</summary>
    public int Grown { get; set; }
    public int Lacking { get; set; }
    public List<Minute> Minutes { get; set; } = [];
    public Dictionary<string, Share> Weapons { get; set; } = [];

    /// <summary>Seconds that each boss lived, and health bars that the hero lost meanwhile.</summary>
    public Dictionary<string, float> Bosses { get; set; } = [];
    public Dictionary<string, float> Fights { get; set; } = [];

    /// <summary>The boss who was there when the hero fell.</summary>
    public string LostTo { get; set; } = "";

    /// <summary>Health bars that he lost, by who took them, and the most that each took at once.</summary>
    public Dictionary<string, float> Lost { get; set; } = [];
    public Dictionary<string, float> Blows { get; set; } = [];

    /// <summary>By the waves that he has seen to their end: monsters of their pools that did not come, since the street was full of others.</summary>
    public Dictionary<int, List<string>> Missed { get; set; } = [];

    /// <summary>When each level came, from 0 on to the end of the run.</summary>
    public List<float> Levels { get; set; } = [0];

    /// <summary>How long it took from half his health to none.</summary>
    public float LastHalf { get; set; }

    /// <summary>What the game reported as an error.</summary>
    public List<string> Errors { get; set; } = [];

    /// <summary>The longest time without a new level.</summary>
    public float LongestWait() => Levels.Zip(Levels.Skip(1), static (a, b) => b - a).Max();

    /// <summary>The most levels in ten seconds.</summary>
    public int MostAtOnce() => Levels.Max(from => Levels.Count(level => level >= from && level < from + 10));
}
