namespace Brimwold;

/// <summary>A field of the game to type into.</summary>
public sealed class QevInput : InputField
{
    /// <summary>Hears what stands in it after each change; those that were set before go on hearing it.</summary>
    public Action<string> onChange { set => Changed += value; }
}
