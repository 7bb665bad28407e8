namespace Qev.Util;

/// <summary>Draws that must give something.</summary>
public static class WeightRandomDraws
{
    extension<T>(WeightRandom<T> random) where T : WeightRandomDataBase
    {
        public bool IfEmpty => random.GetAllWeight() == 0;

        /// <exception cref="InvalidOperationException">No entry has any weight.</exception>
        public T GetRandom() => random.Draw() ?? throw new InvalidOperationException($"WeightRandom<{random.GetType().Name}>.GetRandom Weight Random Error!!!");
    }
}
