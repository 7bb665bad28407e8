using System.Security;
using Microsoft.CodeAnalysis;
using static Pellack.Customer.CustomerGenCsv;

namespace Brimwold.Generator;

/// <summary>Writes the row and the table of each description in src/Data/Tables, and the getters of all tables.</summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var tables = context.AdditionalTextsProvider.Where(file => file.Path.EndsWith(".md", StringComparison.Ordinal))
            .SelectMany((page, stop) => TableDescription.Read(page.GetText(stop)!.ToString()));
        context.RegisterSourceOutput(tables, (output, table) => output.AddSource(table.Name + ".g.cs", Code.Source(Classes(table))));

        // A class ItemCsvPlus, written by hand, stands for ItemCsv.
        var extended = context.CompilationProvider.Select((code, stop) => string.Join(" ", code
            .GetSymbolsWithName(name => name.EndsWith("CsvPlus", StringComparison.Ordinal), SymbolFilter.Type, stop).Select(type => type.Name)));
        var names = tables.Select((table, _) => table.Name + "Csv").Collect();
        context.RegisterSourceOutput(names.Combine(extended), (output, found) =>
            output.AddSource("CsvAssistant.g.cs", Code.Source(Getters([.. found.Left.OrderBy(name => name, StringComparer.Ordinal)], found.Right.Split(' ')))));
    }

    static string Classes(TableDescription table) => $$"""
        {{string.Concat(GetUsings().Select(name => $"using {name};\n"))}}
        namespace Brimwold;

        public partial class {{table.Name}}Row
        {
        {{string.Concat(table.Columns.Select(column => $$"""
                /// <summary>{{SecurityElement.Escape(column.Content)}}</summary>
                public {{GetPropertyType(column.Type)}} {{column.Name}} { get; set; } = default!;

            """))}}
        }

        public class {{table.Name}}Csv() : CsvTable<{{table.Name}}Row>("{{table.Name}}", {{table.Columns.Count}})
        {
            protected override {{table.Name}}Row Read(string[] cells) => new()
            {
        {{string.Concat(table.Columns.Select((column, i) => $"        {column.Name} = {GetTransformFunc(column.Type, $"cells[{i}]")},\n"))}}
            };
        }
        """;

    static string Getters(string[] tables, string[] extended) => $$"""
        namespace Brimwold;

        public static partial class CsvAssistant
        {
        {{string.Concat(tables.Select(name => $"    public static {name} Get{name}() => CsvFunctions.GetCsv<{name}>(\"{name}\");\n"))}}
            /// <summary>A new, empty one of every table, under the name of its class; those with extensions first.</summary>
            internal static (string Name, BasicCsv Table)[] CreateAll() =>
            [
        {{string.Concat(tables.OrderBy(name => !extended.Contains(name + "Plus")).Select(name => $"        (\"{name}\", new {name}{(extended.Contains(name + "Plus") ? "Plus" : "")}()),\n"))}}
            ];
        }
        """;
}
