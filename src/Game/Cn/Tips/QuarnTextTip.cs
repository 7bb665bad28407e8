/*
 * Copies the pattern textTip under the same parent, raises the copy by Rise over the given time,
 * then fades it within FadeTime and destroys it.
 */
namespace Brimwold;

/// <summary>One line that rises and fades.</summary>
public sealed class QuarnTextTip
{
    const float Rise = 50, FadeTime = .2f;

    Node? _text;

    /// <param name="onComplete">Not called when the tip is cleared before its end.</param>
    public void Show(string value, Action onComplete, float time)
    {
        // Without a popup manager nothing is shown, and onComplete is not called either.
        if (QuarnLoginPopupManager.Instance is not { } popups) return;
        _text = popups.textTip.Node.Copy(popups.textTip.Node.Parent);
        _text.Get<Text>()!.Value = value;
        _text.Active = true;
        var box = _text.Box!;
        var group = _text.GetOrAdd<Group>();
        Sequence.Of(_text).Unscaled()
            .Append(Tween.Float(() => box.AnchoredPosition.Y, y => box.AnchoredPosition = box.AnchoredPosition with { Y = y }, box.AnchoredPosition.Y + Rise, time))
            .Append(Tween.Float(() => group.Alpha, a => group.Alpha = a, 0, FadeTime))
            .OnComplete(() =>
            {
                // Cleared first, so that onComplete may call Show again without the new tip being
                // destroyed.
                Clear();
                onComplete();
            });
    }

    public void Clear()
    {
        if (_text.Alive()) _text.Destroy();
        _text = null;
    }
}
