namespace Brimwold;

/// <summary>A gift of which the player takes one thing.</summary>
/// <param name="giftId">Its item, which also is its row in the table of gifts.</param>
/// <param name="onSelected">Hears the place of what he takes, from 0; without it he can only look.</param>
/// <param name="onClose">He has closed the window without a choice.</param>
/// <param name="missing">Medals that he lacks when he can only look.</param>
public sealed record SelectGiftParam(int giftId, Action<int>? onSelected = null, Action? onClose = null, int missing = 0);
