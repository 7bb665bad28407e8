namespace Brimwold;

/// <summary>A text of the game: templates get it wherever they ask for a text.</summary>
public partial class QevText : Text
{
    /// <summary>Lines that it takes at the size at which it fits.</summary>
    public int VisibleLines => Layout.Lines.Count;
}
