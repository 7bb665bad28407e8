using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Brimwold.Content;

/// <summary>All names by which the game can ask for a file, a text or a part of them: what its code, its tables and its templates say, also where they put a name together.</summary>
sealed partial class AskedNames
{
    /// <summary>Stands for a part that nobody knows before the game runs.</summary>
    const char Hole = '\0';

    /// <summary>A shorter beginning would fit too much.</summary>
    const int MinBeginning = 3;

    readonly HashSet<string> _names = [], _beginnings = [], _ends = [];
    readonly Regex _built;

    /// <param name="code">The folder with the sources of the game.</param>
    public AskedNames(string code)
    {
        foreach (var file in Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories)) ReadCode(File.ReadAllText(file));
        foreach (var table in TableList.All) ReadTable(table);
        foreach (var element in ContentFiles.TemplateElements())
        {
            // Templates are tags, too.
            _names.Add(element.Tag);
            foreach (var (attribute, value) in element.Attributes)
                if (attribute.Split('.')[^1] is "text" or "sample") NoteShown(value);
                else if (!attribute.EndsWith("name", StringComparison.Ordinal)) Note(value);
        }
        _built = new($"^(?:{string.Join('|', _beginnings.Select(static name => Regex.Escape(name).Replace($"{Hole}", "[^_]+")))})$");
    }

    public bool Has(string name) =>
        _names.Contains(name) || _built.IsMatch(name)
        || _ends.Any(end => name.Length > end.Length && name.EndsWith(end, StringComparison.Ordinal) && Has(name[..^end.Length]))
        || Number().Match(name) is { Success: true, Index: > 0 and var length } && Has(name[..length]);

    void ReadCode(string text)
    {
        foreach (var node in CSharpSyntaxTree.ParseText(text).GetRoot().DescendantNodes())
            if (node is EnumMemberDeclarationSyntax member) _names.Add(member.Identifier.Text);
            else if (node is LiteralExpressionSyntax { Token.Value: int number }) _names.Add($"{number}");
            else if (node is ExpressionSyntax expression && !IsSum(node.Parent)) Note(Told(expression));
    }

    /// <summary>Numbers name texts only where the description says so: they may be those of anything.</summary>
    void ReadTable(TableDescription table)
    {
        foreach (var row in TableSources.Rows(table.Name))
            foreach (var (column, cell) in table.Columns.Zip(row.Cells))
                if (table.Name == "Language") NoteShown(cell);
                else if (column.Content != "–" && !cell.Contains(' ') && (column.Type != "int" || column.Rules.Contains("Language"))) Note(cell);
    }

    static bool IsSum(SyntaxNode? node) => node.IsKind(SyntaxKind.AddExpression);

    static string Told(ExpressionSyntax expression) => expression switch
    {
        LiteralExpressionSyntax { Token.Value: string text } => text,
        InterpolatedStringExpressionSyntax text => string.Concat(text.Contents.Select(static part => part is InterpolatedStringTextSyntax told ? told.TextToken.ValueText : $"{Hole}")),
        BinaryExpressionSyntax sum when IsSum(sum) => Told(sum.Left) + Told(sum.Right),
        _ => $"{Hole}",
    };

    void Note(string text)
    {
        foreach (Match match in Word().Matches(text))
        {
            // What ends with a line goes on.
            string word = match.Value.EndsWith('_') ? match.Value + Hole : match.Value;
            int hole = word.IndexOf(Hole);
            if (hole < 0) _names.Add(word);
            else if (hole >= MinBeginning) _beginnings.Add(word);
            if (word[0] is '_' or Hole && word[^1] != Hole) _ends.Add(word[(word.LastIndexOf(Hole) + 1)..]);
        }
    }

    /// <summary>A text may hold pictures.</summary>
    void NoteShown(string text)
    {
        foreach (Match picture in Picture().Matches(text)) Note(picture.Value);
    }

    [GeneratedRegex(@"[\w\0-]+")]
    private static partial Regex Word();

    [GeneratedRegex(@"_?\d+$")]
    private static partial Regex Number();

    [GeneratedRegex("(?<=<q=)[^>]+")]
    private static partial Regex Picture();
}
