namespace Brimwold.Data.Tests;

/// <summary>Tests of the tables run one after the other: they share the place where texts come from.</summary>
[CollectionDefinition("Data", DisableParallelization = true)]
public sealed class DataCollection;

/// <summary>Collects what the data complain of.</summary>
public abstract class DataTest : IDisposable
{
    protected readonly List<string> Errors = [];

    protected DataTest() => DataLog.OnError = Errors.Add;

    public virtual void Dispose()
    {
        DataLog.OnError = null;
        GC.SuppressFinalize(this);
    }
}
