namespace Brimwold;

/// <summary>Fits parts of a window to the screen as soon as it is made.</summary>
public abstract class WindowHelper : Component
{
    public List<Box> list = [];

    protected abstract void Fit(Box box);

    protected override void Wake()
    {
        foreach (var box in list)
            if (box.Alive()) Fit(box);
    }
}
