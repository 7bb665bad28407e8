namespace Brimwold;

/// <param name="Column">Of the table of texts.</param>
/// <param name="Code">By which others know the language.</param>
/// <param name="Name">As its speakers write it.</param>
public sealed record LanguageInfo(string Column, string Code, string Name);
