namespace Qev.UI;

/// <summary>Makes the content of a scroll view as long as the list that it holds.</summary>
public sealed class InfinityScrollContent : Component
{
    public InfinityScrollGroup mGroup = null!;

    protected override void Wake()
    {
        mGroup.onSizeChange += FitContent;
        FitContent();
    }

    void FitContent()
    {
        var box = Node.Box!;
        if (mGroup.Axis == 1) box.Height = mGroup.Length;
        else box.Width = mGroup.Length;
    }
}
