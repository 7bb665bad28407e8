using System.Globalization;

namespace Brimwold.Balance;

/// <summary>How a chapter goes for whoever comes to it, as battles have told: a line of chapters.txt.</summary>
sealed record ChapterRow(double Attack, double Health, double Gold, double Kills, double Chance, double Minutes)
{
    /// <summary>Somebody a tenth stronger loses about a third as often, as measured.</summary>
    const double Slope = 10;
    const double MostCertain = .97;

    public static readonly ChapterRow[] All = [.. File.ReadLines(Path.Combine(AppContext.BaseDirectory, "chapters.txt")).Where(line => line is [not '#', ..]).Select(Read)];

    /// <summary>For him, against monsters that are so much harder.</summary>
    public double ChanceOf(double attack, double health, double theirHealth = 1, double theirAttack = 1)
    {
        double ratio = Math.Sqrt(attack / theirHealth / Attack * (health / theirAttack / Health));
        double odds = Chance / (1 - Chance) * Math.Pow(ratio, Slope);
        return Math.Min(odds / (1 + odds), MostCertain);
    }

    static ChapterRow Read(string line)
    {
        var n = line.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => double.Parse(word, CultureInfo.InvariantCulture)).ToArray();
        return new(n[1], n[2], n[3], n[4], n[5], n[6]);
    }
}
