namespace Brimwold;

/// <summary>Something wrong in a table.</summary>
/// <param name="Row">From 0; -1 when the table lacks something.</param>
public readonly record struct TableFault(int Row, string Column, string Text);
