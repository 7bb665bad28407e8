namespace Qev.UI;

/// <summary>Greys all pictures and texts on its node and below it while it is switched on.</summary>
public sealed class GrayChildColor : GrayColor
{
    readonly List<TextLook> _coloured = [];

    protected override IEnumerable<Image> Graphics => Node.AllBelow<Image>(inactive: true);

    protected override void Paint(bool grey)
    {
        base.Paint(grey);
        if (grey)
            foreach (var text in Node.AllBelow<Text>(inactive: true)) _coloured.Add(new(text));
        foreach (var look in _coloured) (grey ? look.Greyed : look).Show();
        if (!grey) _coloured.Clear();
    }
}
