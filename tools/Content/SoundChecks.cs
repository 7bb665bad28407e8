/*
 * Reads the .ogg files below sounds in parallel and reports, in their order, what the check of a
 * clip or a failed reading tells.
 */
using Brimwold.Engine;

namespace Brimwold.Content;

static class SoundChecks
{
    /// <summary>Every sound can be played to its end.</summary>
    public static IEnumerable<Problem> Play() =>
        ContentFiles.Of("sounds", ".ogg").AsParallel().AsOrdered().Select(Play).OfType<Problem>();

    static Problem? Play(string path)
    {
        try { return AudioClip.Read(path[..^4])!.Check(); }
        catch (ContentException e) { return e.Problem; }
    }
}
