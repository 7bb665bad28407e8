namespace Qev.UI;

/// <summary>Greys the picture on its node while it is switched on.</summary>
public class GrayColor : Component
{
    protected override void OnEnable() => Paint(true);
    protected override void OnDisable() => Paint(false);

    protected virtual IEnumerable<Image> Graphics => Node.Components.OfType<Image>();

    protected virtual void Paint(bool grey)
    {
        foreach (var image in Graphics) image.Grey = grey ? 1 : 0;
    }
}
