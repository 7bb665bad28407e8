namespace Brimwold;

/// <summary>
/// Who gets the back key: what was opened last outside the window system and can still be seen, such as a dialog or a page. Without such an
/// owner it belongs to the phase of the game, which closes windows.
/// </summary>
public static class BackKey
{
    static readonly List<(Component Owner, Func<bool> Handle)> Owners = [];

    /// <summary>The owner comes before all others from now on, as long as it is on. Whoever is opened again calls it again.</summary>
    /// <param name="handle">False hands the key to the owner before.</param>
    public static void Take(Component owner, Func<bool> handle)
    {
        Owners.RemoveAll(other => other.Owner == owner || !other.Owner.Alive());
        Owners.Add((owner, handle));
    }

    /// <returns>False when the phase of the game is to act.</returns>
    public static bool Press()
    {
        // The call may open others.
        foreach (var (owner, handle) in Enumerable.Reverse(Owners).ToArray())
        {
            if (!owner.Alive() || !owner.IsOn) continue;
            bool isDone = true;
            Guard.Call(() => isDone = handle());
            if (isDone) return true;
        }
        return false;
    }
}
