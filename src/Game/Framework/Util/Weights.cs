namespace Brimwold;

/// <summary>What all who draw by weight have in common.</summary>
static class Weights
{
    /// <param name="draw">From 0 up to, but not including, the sum of all weights.</param>
    /// <returns>The place of the entry on which the draw falls; -1 when none has any weight.</returns>
    public static int Find<T>(List<T> entries, Func<T, int> weight, int draw) => entries.FindIndex(entry => (draw -= weight(entry)) < 0);
}
