using System.Collections.Immutable;

namespace Brimwold.Engine.Tests;

/// <summary>Tests of the engine's static services run one after the other, each on a fresh engine without a picture.</summary>
[CollectionDefinition("Engine", DisableParallelization = true)]
public sealed class EngineCollection;

/// <summary>Starts the engine headless and in memory, and collects what it logs.</summary>
public abstract class EngineTest : IDisposable
{
    /// <summary>Other threads may write while somebody reads.</summary>
    protected ImmutableList<LogEntry> Logged = [];

    // The sound library reads it once in a process, so it has to be there before the first test that makes a sound.
    static EngineTest() => Sdl.SetVariable("ALSOFT_DRIVERS", "null", 1);

    protected EngineTest()
    {
        Log.Output = TextWriter.Null;
        App.Start(new AppOptions());
        Log.Written += Keep;
    }

    void Keep(LogEntry entry) => ImmutableInterlocked.Update(ref Logged, static (lines, entry) => lines.Add(entry), entry);

    protected static void Steps(int count)
    {
        for (int i = 0; i < count; i++) App.Step();
    }

    public virtual void Dispose()
    {
        App.Stop();
        Log.Written -= Keep;
        GC.SuppressFinalize(this);
    }
}
