using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>How windows fit on the screen, and how one gets from one to another.</summary>
public static partial class WindowNavigator
{
    public static readonly Vector2 DesignSize = new(1080, 1920);

    const float LongestCover = 3;

    public static WindowID GetMainWindowId() => WindowID.MainUIPanel;

    // Between the bars of the main screen; 0 while it is closed.
    public static Vector3 GetMainUITopPosition() => MainUI?.GetTopPostion() ?? default;
    public static Vector3 GetMainUIBottomPosition() => MainUI?.GetBottomPostion() ?? default;

    /// <summary>Covers the screen until <see cref="HideTransition"/>. The music goes with what is covered.</summary>
    public static void OpenWithTransition(Action? onCovered)
    {
        foreach (var layer in Enum.GetValues<MusicPlayLayer>()) QevGame.Sound?.MusicFadeOut(layer, false);
        QevGame.UI.OpenUI(WindowID.TransitionUI, new TransitionUICtrl.TransitionArgs(AutoHide: false, onCovered));
    }

    /// <param name="onFinished">At once when nothing covers the screen.</param>
    public static void HideTransition(Action? onFinished = null)
    {
        if (QevGame.UI.TryGetUI(WindowID.TransitionUI, out var window) && window is TransitionUICtrl transition) transition.PlayHide(onFinished);
        else onFinished?.Invoke();
    }

    /// <summary>Something went wrong: the player stays where he was.</summary>
    public static void CancelTransition()
    {
        QevGame.Sound?.MusicFadeIn(MusicPlayLayer.Main);
        HideTransition();
    }

    /// <summary>By the start panel or by closed lids.</summary>
    public static bool IsCovered => ApplicationLifecycleLoadingPanel_CN.Instance.Alive()
        || QevGame.UI.TryGetUI(WindowID.TransitionUI, out var window) && window is TransitionUICtrl { Covers: true };

    /// <summary>Until all that is drawn has its pictures, for whoever covers it. A slow computer does not let the player wait for long.</summary>
    public static Wait UntilWhole()
    {
        float latest = Time.UnscaledNow + LongestCover;
        return Wait.Until(() => !Pictures.IsLoading || Time.UnscaledNow >= latest);
    }

    static MainUIPanel? MainUI => QevGame.UI.TryGetUI(GetMainWindowId(), out var window) ? window as MainUIPanel : null;
}
