using Qev;

namespace Brimwold;

/// <summary>The seven days of tasks and prizes.</summary>
public sealed partial class CarnivalManager : Singleton<CarnivalManager>
{
    /// <summary>What finished tasks have brought; it opens the prizes.</summary>
    public int ActivePoints { get; internal set; }
}
