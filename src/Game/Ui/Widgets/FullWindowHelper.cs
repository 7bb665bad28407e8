namespace Brimwold;

/// <summary>Gives boxes the size of the whole screen, whatever they stand in.</summary>
public sealed class FullWindowHelper : Component
{
    public List<Box> list = [];

    protected override void Wake()
    {
        foreach (var box in list)
            if (box.Alive()) box.Size = GameUtils.UI.GetWindowSize();
    }
}
