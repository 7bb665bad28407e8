namespace Brimwold;

/// <summary>Short forms of <see cref="GLog"/>, and coloured ones that mark the steps of the framework.</summary>
public static class GlogExtension
{
    public static void Log(object? message) => GLog.Log(message);
    public static void Warning(object? message) => GLog.LogWarning(message);
    public static void Error(object? message) => GLog.LogError(message);
    public static void Exception(Exception exception) => GLog.LogException(exception);

    public static void LogYellow(object? message) => LogColored("yellow", message);
    public static void LogRed(object? message) => LogColored("red", message);
    public static void LogGreen(object? message) => LogColored("green", message);
    public static void LogBlue(object? message) => LogColored("blue", message);

    static void LogColored(string color, object? message) => GLog.Log($"<color={color}>[>>] {message}</color>");
}
