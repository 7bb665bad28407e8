using System.Collections.Immutable;

namespace Brimwold.Game.Tests;

/// <summary>Tests of the game's static services run one after the other, each on a fresh engine without a picture.</summary>
[CollectionDefinition("Game", DisableParallelization = true)]
public sealed class GameCollection;

/// <summary>Starts the engine headless and in memory, as a debug build, and collects what it logs.</summary>
public abstract class GameTest : IDisposable
{
    /// <summary>Chance is the same in every run; other numbers find what only happens now and then.</summary>
    protected static readonly int Seed = int.TryParse(Environment.GetEnvironmentVariable("BRIMWOLD_SEED"), out int seed) ? seed : 1;

    /// <summary>Other threads may write while somebody reads.</summary>
    protected ImmutableList<LogEntry> Logged = [];

    protected GameTest()
    {
        Log.Output = TextWriter.Null;
        App.Start(new AppOptions());
        Rand.Seed(Seed);
        FeatureSwitches.IsDebug = true;
        Log.Written += Keep;
    }

    void Keep(LogEntry entry) => ImmutableInterlocked.Update(ref Logged, static (lines, entry) => lines.Add(entry), entry);

    protected static void Steps(int count)
    {
        for (int i = 0; i < count; i++) App.Step();
    }

    /// <summary>For what other threads bring.</summary>
    protected static void StepUntil(Func<bool> condition)
    {
        for (long end = Environment.TickCount64 + 300_000; !condition(); Thread.Sleep(1))
        {
            Assert.True(Environment.TickCount64 < end, "it took too long");
            App.Step();
        }
    }

    public virtual void Dispose()
    {
        App.Stop();
        Log.Written -= Keep;
        GC.SuppressFinalize(this);
    }
}
