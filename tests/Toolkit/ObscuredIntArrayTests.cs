/*
 * Checks a converter that keeps an int array as one JSON text with commas. An empty array and null
 * both become an empty text, and a JSON null is read as an empty array.
 */
using System.Text.Json;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class ObscuredIntArrayTests : GameTest
{
    static readonly JsonSerializerOptions Options = new() { Converters = { new ObscuredIntArrayConverter() } };

    [Fact]
    public void NumbersStandInOneText()
    {
        Assert.Equal(("\"1,2,3\"", "\"\"", "\"\""), (Write([1, 2, 3]), Write([]), Write(null)));
        Assert.Equal([1, 2, 3], Read("\"1,2,3\""));
        Assert.Empty(Read("null"));
        // A piece that is no number becomes 0 and the others keep their places; it leaves a single
        // log entry, and the good texts leave none.
        Assert.Equal([1, 0, 3], Read("\"1,x,3\""));
        Assert.Contains("PauseError:1,x,3", Assert.Single(Logged).Text);
    }

    static string Write(int[]? numbers) => JsonSerializer.Serialize(numbers, Options);
    static int[] Read(string json) => JsonSerializer.Deserialize<int[]>(json, Options)!;
}
