namespace Brimwold;

/// <summary>A box in which some pieces are found more often for a while.</summary>
/// <param name="PurpleRemain">Draws until a purple piece comes for certain.</param>
/// <param name="DivineRemain">Draws until one of its own pieces does.</param>
/// <param name="EndTimestamp">In seconds of the server's clock, like its start.</param>
/// <param name="EquipIds">The pieces.</param>
public sealed record UpBoxData(int PurpleRemain, int DivineRemain, ulong EndTimestamp, ulong StartTimestamp, int[] EquipIds);
