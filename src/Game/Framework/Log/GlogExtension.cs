namespace Brimwold;

/// <summary>Coloured lines that mark the steps of the framework.</summary>
public static class GlogExtension
{
    public static void LogBlue(object? message) => LogColored("blue", message);

    internal static void LogColored(string color, object? message) => GLog.Log($"<color={color}>[>>] {message}</color>");
}
