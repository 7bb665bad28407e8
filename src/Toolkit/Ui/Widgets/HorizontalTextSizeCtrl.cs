namespace Brimwold;

/// <summary>Lets the box of a text grow with what it says, up to a width at which it begins to wrap.</summary>
public sealed class HorizontalTextSizeCtrl : Component
{
    public float MaxSizeDelta_X;

    public void CheckIfOutOfMaxSize()
    {
        var box = Node.Box!;
        box.WidthRule = Length.Own;
        box.RebuildNow();
        if (box.Width > MaxSizeDelta_X) box.WidthRule = MaxSizeDelta_X;
    }

    protected override void Start() => CheckIfOutOfMaxSize();
}
