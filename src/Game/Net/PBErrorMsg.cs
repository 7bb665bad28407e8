namespace Brimwold;

/// <summary>Why a feature does not get what it asked for.</summary>
/// <param name="Response">What came instead; null when nothing did.</param>
/// <param name="Code">0 when the feature's own answer did not tell one.</param>
public sealed record PBErrorMsg(IAnswer? Response = null, int Code = 0)
{
    /// <summary>There is a code to go by.</summary>
    public bool IsValid => Code != 0;
}
