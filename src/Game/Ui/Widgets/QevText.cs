namespace Brimwold;

/// <summary>A text of the game: templates get it wherever they ask for a text.</summary>
public class QevText : Text;
