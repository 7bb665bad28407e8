/*
 * Returns a copy of the given bytes spoilt in one of six ways, picked by the remainder of `way` by
 * 7, and leaves the input as it was.
 */
namespace Brimwold.Game.Tests;

/// <summary>What disks, kills and people do to files.</summary>
static class Damage
{
    /// <returns>Null: the file is gone.</returns>
    public static byte[]? Do(byte[] bytes, int way, Random random)
    {
        byte[] damaged = [.. bytes];
        int place = bytes.Length == 0 ? 0 : random.Next(bytes.Length), length = Math.Min(random.Next(1, 5000), bytes.Length - place);
        switch (way % 7)
        {
            case 0: return null;
            case 1: return [];
            case 2: return bytes[..place];
            case 3: random.NextBytes(damaged.AsSpan(place, length)); break;
            case 4: damaged.AsSpan(place, length).Clear(); break;
            default:
                // Remainders 5 and 6 both come here, so a single flipped bit is twice as frequent
                // as other damage; an empty array has none to flip.
                if (bytes.Length > 0) damaged[place] ^= (byte)(1 << random.Next(8));
                break;
        }
        return damaged;
    }
}
