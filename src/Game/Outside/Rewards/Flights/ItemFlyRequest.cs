using System.Numerics;

namespace Brimwold;

/// <summary>What flies, from where to where, and what its counter shows meanwhile.</summary>
/// <param name="flyCount">How many icons stand for the whole stack.</param>
/// <param name="amount">What the player has now, all that flies included: only the counter lags behind. He may spend or gain some meanwhile.</param>
/// <param name="eventId">Tells the counter its number.</param>
public sealed record ItemFlyRequest(DropItemData item, string templateName, Vector3 startPos, Vector3 targetPos, int flyCount, Func<int> amount, int eventId)
{
    /// <summary>Which of the icons it is that carries this copy.</summary>
    public int index { get; init; }

    public bool IsLast => index == flyCount - 1;

    /// <summary>What the counter shows before the first icon has arrived.</summary>
    public int StartValue => Lacking(item.DropCount);

    /// <summary>What the counter shows when this icon has arrived.</summary>
    public int ArrivedValue => Lacking(IsLast ? 0 : item.DropCount - (int)((index + 1f) / flyCount * item.DropCount));

    int Lacking(int count) => Math.Max(amount() - count, 0);
}
