/*
 * Shows a line on a copy of the login popups' text pattern, which rises, then fades, and is
 * destroyed at the end.
 */
namespace Brimwold;

/// <summary>One line that rises and fades.</summary>
public sealed class QuarnTextTip
{
    const float Rise = 50, FadeTime = .2f;

    Node? _tip;

    /// <param name="onComplete">Not called when the tip is cleared before its end.</param>
    public void Show(string value, Action onComplete, float time)
    {
        var popups = QuarnLoginPopupManager.Instance;
        // Set before the pattern is copied, so that the copy carries the text.
        popups.textTip.Value = value;
        var pattern = popups.textTip.Node.Parent!;
        _tip = pattern.Copy(pattern.Parent);
        _tip.Active = true;
        var box = _tip.Box!;
        var group = _tip.GetOrAdd<Group>();
        // The steps run one after the other: with a time of 1 the tip lasts about 1.2 seconds.
        Sequence.Of(_tip).Unscaled()
            .Append(Tween.Float(() => box.AnchoredPosition.Y, y => box.AnchoredPosition = box.AnchoredPosition with { Y = y }, box.AnchoredPosition.Y + Rise, time))
            .Append(Tween.Float(() => group.Alpha, a => group.Alpha = a, 0, FadeTime))
            .OnComplete(() =>
            {
                Clear();
                onComplete();
            });
    }

    public void Clear()
    {
        // Does nothing when no tip is alive, so it may be called again.
        if (_tip.Alive()) _tip.Destroy();
        _tip = null;
    }
}
