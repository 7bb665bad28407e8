namespace Brimwold.UI;

/// <summary>One button of a <see cref="DropDownListCtrl"/> is seen, or all. The numbers are stored.</summary>
public enum DropDownType { eSingle, eMultiple }
