namespace Brimwold;

/// <summary>Whoever has adverts and shows them.</summary>
public interface AdsDriver
{
    bool isLoaded();

    /// <summary>It was asked for a show whose end nobody has told yet.</summary>
    bool isBusy();

    /// <summary>One is on the screen.</summary>
    bool isPlaying();

    /// <returns>Whether a show has begun.</returns>
    bool Show();
}
