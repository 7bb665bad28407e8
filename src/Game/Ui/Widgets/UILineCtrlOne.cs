namespace Brimwold;

/// <summary>A caption between two lines, which take the room that it leaves. They stand in a row.</summary>
public sealed class UILineCtrlOne : Component
{
    public Text text = null!;
}
