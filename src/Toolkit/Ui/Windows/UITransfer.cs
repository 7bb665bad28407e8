namespace Brimwold;

/// <summary>What windows are handed when they open.</summary>
public record UITransfer
{
    public sealed record UIMask(int level, Action? onEnd) : UITransfer;
}
