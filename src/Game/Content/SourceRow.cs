namespace Brimwold;

/// <summary>A row of a table in the file in which it was written.</summary>
public readonly record struct SourceRow(string File, int Line, string[] Cells);
