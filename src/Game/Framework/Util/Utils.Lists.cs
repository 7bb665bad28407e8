using Pellack.Framework.Game;

namespace Qev.Util;

public static partial class Utils
{
    public static void MixArray(int[]? array, int mixTimes) => MixList(array, mixTimes);

    /// <summary>Shuffles in place; each round swaps every element with a random one.</summary>
    public static void MixList<T>(IList<T>? list, int mixTimes)
    {
        if (list == null) return;
        for (int round = 0; round < mixTimes; round++)
            for (int i = 0; i < list.Count; i++)
            {
                int other = MathQev.Random(0, list.Count);
                (list[i], list[other]) = (list[other], list[i]);
            }
    }

    /// <summary>Drops everybody who listens.</summary>
    public static void ClearEvents(Listener? ctrl) => ctrl?.Clear();
}
