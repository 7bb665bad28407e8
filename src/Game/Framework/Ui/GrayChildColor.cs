namespace Qev.UI;

/// <summary>Greys all pictures on its node and below it while it is switched on.</summary>
public sealed class GrayChildColor : GrayColor
{
    protected override IEnumerable<Image> Graphics => Node.AllBelow<Image>(inactive: true);
}
