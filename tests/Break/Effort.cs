namespace Brimwold.Game.Tests;

/// <summary>How much an attack does: little in every run of the tests, more with tools/break, which is described in docs/attacks.md.</summary>
static class Effort
{
    public static int Times(int few) => int.TryParse(Environment.GetEnvironmentVariable("BREAK"), out int times) ? times : few;
}
