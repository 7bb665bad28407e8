namespace Brimwold;

/// <summary>Draws by chance that begin with <see cref="GameAssistant"/>.</summary>
public static class GameAssistantDraws
{
    extension(GameAssistant)
    {
        /// <summary>The numbers from 0 up to, but not including, the count, to be drawn with the same chance.</summary>
        public static RandomWeight<int> GetRandomWeightInt(int count) => ToRandomWeight([.. Enumerable.Range(0, count)]);

        public static RandomWeight<T> ToRandomWeight<T>(List<T> list)
        {
            const int weight = 100;
            var random = new RandomWeight<T>(0);
            foreach (var value in list) random.Add(weight, value);
            return random;
        }
    }
}
