/*
 * Adds short logging names to GlogExtension that hold no state and pass each message straight on:
 * the plain ones to GLog, the coloured ones to GlogExtension.LogColored with a fixed colour name.
 */
namespace Brimwold;

/// <summary>More of <see cref="GlogExtension"/>.</summary>
public static class GlogExtensionMore
{
    extension(GlogExtension)
    {
        public static void Log(object? message) => GLog.Log(message);
        public static void Warning(object? message) => GLog.LogWarning(message);
        public static void Exception(Exception exception) => GLog.LogException(exception);

        public static void LogYellow(object? message) => GlogExtension.LogColored("yellow", message);
        public static void LogRed(object? message) => GlogExtension.LogColored("red", message);
        public static void LogGreen(object? message) => GlogExtension.LogColored("green", message);
    }
}
