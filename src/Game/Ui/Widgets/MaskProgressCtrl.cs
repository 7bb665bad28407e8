namespace Brimwold.UI;

/// <summary>The bar of a list row.</summary>
public sealed class MaskProgressCtrl : TipsProgressCtrl;
