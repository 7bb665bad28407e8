namespace Brimwold.Game.Tests;

/// <summary>What disks, kills and people do to files.</summary>
static class Damage
{
    public const int Ways = 10;

    /// <summary>Of a database.</summary>
    const int Page = 4096;

    /// <returns>Null: the file is gone.</returns>
    public static byte[]? Do(byte[] bytes, int way, Random random)
    {
        byte[] damaged = [.. bytes];
        int place = bytes.Length == 0 ? 0 : random.Next(bytes.Length), length = Math.Min(random.Next(1, 5000), bytes.Length - place);
        switch (way % Ways)
        {
            case 0: return null;
            case 1: return [];
            case 2: return bytes[..place];
            case 3: random.NextBytes(damaged.AsSpan(place, length)); break;
            case 4: damaged.AsSpan(place, length).Clear(); break;
            case 7: return bytes[..Math.Max(bytes.Length - 1, 0)];
            case 8: return bytes[..Math.Min(bytes.Length, 1)];
            case 9:
                // One page of a database was written in the place of another.
                if (bytes.Length >= Page) bytes.AsSpan(random.Next(bytes.Length / Page) * Page, Page).CopyTo(damaged.AsSpan(place / Page * Page is var to && to + Page <= bytes.Length ? to : 0));
                break;
            default:
                if (bytes.Length > 0) damaged[place] ^= (byte)(1 << random.Next(8));
                break;
        }
        return damaged;
    }
}
