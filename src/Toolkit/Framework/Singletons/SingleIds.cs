using Pellack.Framework.Core;

namespace Brimwold;

/// <summary>Ids that begin with another number.</summary>
public static class SingleIds
{
    extension(SingleId id)
    {
        public static SingleId New(int startId) => new(startId);
    }
}
