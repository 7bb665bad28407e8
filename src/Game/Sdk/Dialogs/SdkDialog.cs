namespace Brimwold;

/// <summary>What a service outside the game puts over all windows. There is one at a time; the back key belongs to it.</summary>
public abstract class SdkDialog : Component
{
    const int Order = 2000;

    /// <summary>Seconds in which its last picture fades.</summary>
    const float FadeTime = .15f;

    /// <summary>Null when none is open.</summary>
    public static SdkDialog? Current => _open.Alive() ? _open : null;

    static SdkDialog? _open;

    /// <summary>Null when it cannot be shown.</summary>
    public static T? Open<T>(string template) where T : SdkDialog
    {
        if (Current != null || Assets.Load<Template>("UI/Sdk/" + template)?.Create() is not { } node) return null;
        if (node.Get<T>() is not { } dialog)
        {
            node.Destroy();
            return null;
        }
        _open = dialog;
        node.Get<Canvas>()!.Order = Order;
        // A second tap on what led here must not pay.
        node.GetOrAdd<Group>().Appear();
        BackKey.Take(dialog, () =>
        {
            dialog.OnBack();
            return true;
        });
        return dialog;
    }

    /// <summary>The player wants to leave it.</summary>
    protected abstract void OnBack();

    /// <summary>Closes it, then tells.</summary>
    protected void Dismiss(Action? then)
    {
        if (_open != this) return;
        _open = null;
        Afterimage.Leave(FadeTime);
        Node.DestroyNow();
        then?.Invoke();
    }
}
