using System.Numerics;

namespace Brimwold;

/// <summary>What flies, from where to where, and what its counter shows meanwhile.</summary>
/// <param name="flyCount">How many icons stand for the whole stack.</param>
/// <param name="startValue">What the player had before. He has it all already: only the counter lags behind.</param>
/// <param name="eventId">Tells the counter its number.</param>
public sealed record ItemFlyRequest(DropItemData item, string templateName, Vector3 startPos, Vector3 targetPos, int flyCount, int startValue, int endValue, int eventId)
{
    /// <summary>Which of the icons it is that carries this copy.</summary>
    public int index { get; init; }

    public bool IsLast => index == flyCount - 1;

    /// <summary>What the counter shows when this icon has arrived.</summary>
    public int ArrivedValue => IsLast ? endValue : startValue + (int)((index + 1f) / flyCount * item.DropCount);
}
