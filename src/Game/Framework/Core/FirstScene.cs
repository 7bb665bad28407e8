/*
 * Registers the templates, then makes the nodes for sound and camera, persistent from here, and
 * for Main, which makes its own node persistent on waking.
 */
namespace Brimwold;

/// <summary>The objects with which the game begins.</summary>
public static class FirstScene
{
    public static void Open()
    {
        GameTemplates.Register();
        var sound = new Node("Sound") { Persistent = true };
        sound.Add<AudioListener>();
        sound.Add<SoundManager>();
        new Node("MainCamera") { Persistent = true }.Add<MainCameraCtrl>();
        new Node("Main").Add<Main>();
    }
}
