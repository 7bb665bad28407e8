namespace Brimwold;

/// <summary>One column of a table, as its page in Tables/ describes it.</summary>
/// <param name="type">The word that decides how cells are read.</param>
/// <param name="rules">What cells must satisfy; Tables/README.md lists the words.</param>
/// <param name="content">For people.</param>
public sealed class TableColumn(string name, string type, string rules, string content)
{
    public string Name { get; } = name;
    public string Type { get; } = type;
    public string Rules { get; } = rules;
    public string Content { get; } = content;
}
