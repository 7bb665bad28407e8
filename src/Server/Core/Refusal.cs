namespace Brimwold.Server;

/// <summary>Ends a request without any change; the player sees the text that the game has for the code.</summary>
sealed class Refusal(int code) : Exception($"refused with {code}")
{
    public int Code { get; } = code;

    /// <summary>Goes on only when the condition holds.</summary>
    public static void Unless(bool holds, int code)
    {
        if (!holds) throw new Refusal(code);
    }
}
