/*
 * Takes each fenced example out of the README beside this source, writes it as a numbered tour
 * file into a temporary folder and plays it there with the built game. A tour passes if its
 * process ends with exit code 0; otherwise its error output becomes the message of the failed
 * test.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Brimwold.Play.Tests;

public sealed partial class ExampleTests
{
    /// <summary>In a process of its own: a device for pictures is made once and stays.</summary>
    [Fact]
    public async Task Whoever_copies_a_tour_from_the_page_sees_it_play()
    {
        var folder = Directory.CreateTempSubdirectory("brimwold-examples").FullName;
        var examples = Example().Matches(File.ReadAllText(Path.Combine(Here(), "README.md")));
        // Without this the test would pass if the pattern found no example at all.
        Assert.NotEmpty(examples);
        foreach (var (i, example) in examples.Index())
        {
            File.WriteAllText(Path.Combine(folder, $"{i}.tour"), example.Groups[1].Value);
            var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Brimwold.dll"), "--tour", $"{i}.tour"])
            {
                WorkingDirectory = folder, RedirectStandardOutput = true, RedirectStandardError = true,
            };
            using var game = Process.Start(start)!;
            // Read and thrown away, because a full output pipe would block the game.
            _ = game.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken);
            string errors = await game.StandardError.ReadToEndAsync(TestContext.Current.CancellationToken);
            await game.WaitForExitAsync(TestContext.Current.CancellationToken);
            Assert.True(game.ExitCode == 0, errors);
        }
        Directory.Delete(folder, recursive: true);
    }

    static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    /// <summary>
    /// Group 1 is the text between a bare fence and the next one; the lazy match keeps two examples
    /// from running into one.
    /// </summary>
    [GeneratedRegex("^```\n(.*?)^```", RegexOptions.Singleline | RegexOptions.Multiline)]
    private static partial Regex Example();
}
