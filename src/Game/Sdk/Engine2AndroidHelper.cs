namespace Brimwold;

/// <summary>The way to the phone on which the game runs.</summary>
public sealed partial class Engine2AndroidHelper : CInstance<Engine2AndroidHelper>
{
    /// <summary>Null where there is no phone.</summary>
    public IAndroidActivity? Activity { get; set; }
}
