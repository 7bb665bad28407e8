namespace Brimwold;

/// <summary>What runs the game on a phone, and speaks with the store's own kit there.</summary>
public interface IAndroidActivity
{
    /// <returns>What the method returns; null when it returns nothing.</returns>
    object? Call(string method, params object[] arguments);
}
