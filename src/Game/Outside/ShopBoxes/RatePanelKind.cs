namespace Brimwold;

/// <summary>Whose odds are told piece by piece, as the table of odds numbers them.</summary>
public enum RatePanelKind { ShopSmallBox = 1, ShopLargeBox, ShopSEquipUpBox, eUpBox, eMonthlyBox }

/// <summary>Whose odds are told by quality.</summary>
/// <param name="BoxId">In the table of boxes for China.</param>
public sealed record RatePanelArgs(int BoxId);
