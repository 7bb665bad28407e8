using System.Text;
using System.Text.Json;

namespace Brimwold.Game.Tests;

/// <summary>What proves who a player is must stand in no file and in no log.</summary>
static class Secrets
{
    public static void AssertHidden(IReadOnlyCollection<string> secrets, string folder, IEnumerable<LogEntry> logged)
    {
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var bytes = File.ReadAllBytes(file);
            foreach (string secret in secrets) Assert.False(Holds(bytes, secret), $"{Path.GetFileName(file)} holds {secret}");
        }
        foreach (string secret in secrets) Assert.DoesNotContain(logged, line => line.Text.Contains(secret));
    }

    /// <summary>In one of the ways in which texts are written, JSON's own included.</summary>
    static bool Holds(ReadOnlySpan<byte> bytes, string secret) =>
        bytes.IndexOf(Encoding.UTF8.GetBytes(secret)) >= 0 || bytes.IndexOf(Encoding.Unicode.GetBytes(secret)) >= 0 || bytes.IndexOf(JsonSerializer.SerializeToUtf8Bytes(secret).AsSpan()[1..^1]) >= 0;
}
