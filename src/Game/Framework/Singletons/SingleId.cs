namespace Pellack.Framework.Core;

/// <summary>Counts up from a first id.</summary>
public sealed class SingleId(int startId)
{
    int _id = startId - 1;
    public int Get() => ++_id;
}
