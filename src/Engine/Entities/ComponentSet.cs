using System.Numerics;

namespace Brimwold.Engine;

/// <summary>
/// Types of components, by their numbers. Plain words and not one wide register: whatever touches such a register, and that would be every
/// component of the game, cannot be compiled ahead.
/// </summary>
readonly struct ComponentSet(ulong a, ulong b, ulong c, ulong d)
{
    /// <summary>There is room for that many.</summary>
    public const int Most = 4 * WordSize;

    const int WordSize = 64;

    readonly ulong _a = a, _b = b, _c = c, _d = d;

    public bool IsEmpty => (_a | _b | _c | _d) == 0;

    public static ComponentSet Of(int number)
    {
        ulong In(int word) => number / WordSize == word ? 1UL << number : 0;
        return new(In(0), In(1), In(2), In(3));
    }

    public static ComponentSet operator |(in ComponentSet x, in ComponentSet y) => new(x._a | y._a, x._b | y._b, x._c | y._c, x._d | y._d);
    public static ComponentSet operator &(in ComponentSet x, in ComponentSet y) => new(x._a & y._a, x._b & y._b, x._c & y._c, x._d & y._d);
    public static ComponentSet operator ^(in ComponentSet x, in ComponentSet y) => new(x._a ^ y._a, x._b ^ y._b, x._c ^ y._c, x._d ^ y._d);

    /// <summary>Takes the lowest number out; false when there is none.</summary>
    public static bool TakeFirst(ref ComponentSet set, out int number)
    {
        number = set._a != 0 ? BitOperations.TrailingZeroCount(set._a) :
            set._b != 0 ? WordSize + BitOperations.TrailingZeroCount(set._b) :
            set._c != 0 ? 2 * WordSize + BitOperations.TrailingZeroCount(set._c) :
            3 * WordSize + BitOperations.TrailingZeroCount(set._d);
        if (set.IsEmpty) return false;
        set ^= Of(number);
        return true;
    }
}
