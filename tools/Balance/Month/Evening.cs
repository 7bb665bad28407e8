namespace Brimwold.Balance;

/// <summary>How a player stands at the end of a day.</summary>
sealed record Evening
{
    public required int Day { get; init; }

    /// <summary>That he has passed.</summary>
    public required int Chapters { get; init; }
    public required double Attack { get; init; }
    public required double Health { get; init; }

    /// <summary>Both in one number.</summary>
    public double Strength => Math.Sqrt(Attack * Health);

    /// <summary>Today; the rest of these is what he has left.</summary>
    public required double GoldEarned { get; init; }
    public required double Gold { get; init; }
    public required double DiamondsEarned { get; init; }
    public required double Diamonds { get; init; }
    public required double Dreams { get; init; }
    public required double Patterns { get; init; }

    // Since the first day, with all that he has put into equipment and talents.
    public required double AllGold { get; init; }
    public required double AllDiamonds { get; init; }
    public required double AllDreams { get; init; }
    public required double AllPatterns { get; init; }

    /// <summary>What the next step of each kind wants.</summary>
    public required string WaitsFor { get; init; }

    /// <summary>His equipment and talents, as <see cref="Hero"/> has them.</summary>
    public required string Wears { get; init; }
}
