namespace Brimwold;

/// <summary>The way to the phone on which the game runs.</summary>
public sealed partial class Engine2AndroidHelper : CInstance<Engine2AndroidHelper>
{
    /// <summary>Null where there is no phone.</summary>
    public IAndroidActivity? Activity { get; set; }

    /// <summary>Whatever the phone's part of the game wants to try out.</summary>
    public void callTestAPI() => Activity?.Call("testAPI");
}
