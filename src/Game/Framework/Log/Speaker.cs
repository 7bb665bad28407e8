namespace Pellack.Framework.Core;

/// <summary>Coloured lines, straight to the engine's log.</summary>
public static class Speaker
{
    public static void Highlight(object? message) => HLog.Log($"<color=green>[>>] {message}</color>");
}
