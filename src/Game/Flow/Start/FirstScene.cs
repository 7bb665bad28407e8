namespace Brimwold;

/// <summary>The objects with which the game begins.</summary>
public static partial class FirstScene
{
    /// <param name="begin">What comes first, once the framework is up; the start panel, unless a tool wants something else.</param>
    public static void Open(Action? begin = null)
    {
        GameTemplates.Register();
        Screen.Beside = "backgrounds/Street";
        var sound = new Node("Sound") { Persistent = true };
        sound.Add<AudioListener>();
        sound.Add<SoundManager>();
        new Node("MainCamera") { Persistent = true }.Add<MainCameraCtrl>();
        AddTools();
        new Node("Main").Add(new Main { Begin = begin ?? Main.SignIn });
    }

    /// <summary>Does nothing in a release.</summary>
    static partial void AddTools();
}
