namespace Qev.UI;

/// <summary>Gives the text on its node a black outline, and others the chance to colour it.</summary>
public sealed class OutLineQev : Component
{
    [NotKept]
    public Color effectColor
    {
        get => Node.Get<Text>()!.InkColor;
        set => Node.Get<Text>()!.InkColor = value;
    }

    protected override void Wake() => effectColor = Color.Black;
}
