namespace Qev.UI;

/// <summary>Greys the picture on its node while it is switched on.</summary>
public class GrayColor : Component
{
    protected override void OnEnable() => Paint(1);
    protected override void OnDisable() => Paint(0);

    protected virtual IEnumerable<Image> Graphics => Node.Components.OfType<Image>();

    void Paint(float grey)
    {
        foreach (var image in Graphics) image.Grey = grey;
    }
}
