namespace Brimwold.Engine;

/// <summary>A line of text to type into.</summary>
public class InputField : TouchArea
{
    public Text? Text { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public Text? Placeholder { get; set; }

    /// <summary>Most characters; 0 = any number.</summary>
    public int Limit { get; set; }

    internal static void TouchedElsewhere(Node? touched) { }
}
