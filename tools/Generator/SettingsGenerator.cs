using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;

namespace Brimwold.Generator;

/// <summary>Writes BuildSettings from lines like <c>Name = "value"</c>; those of a second file replace those of the first.</summary>
[Generator]
public sealed class SettingsGenerator : IIncrementalGenerator
{
    static readonly Regex Line = new(@"^(\w+) = (.+)$", RegexOptions.Multiline);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var files = context.AdditionalTextsProvider.Where(file => file.Path.EndsWith(".txt", StringComparison.Ordinal)).Select((file, stop) => file.GetText(stop)!.ToString());
        context.RegisterSourceOutput(files.Collect(), (output, pages) =>
        {
            var settings = new Dictionary<string, string>();
            string errors = "";
            foreach (var page in pages)
                foreach (Match line in Line.Matches(page))
                {
                    string name = line.Groups[1].Value;
                    if (page != pages[0] && !settings.ContainsKey(name)) errors += $"#error BuildSettings: there is no {name} to replace\n";
                    settings[name] = line.Groups[2].Value.Trim();
                }
            output.AddSource("BuildSettings.g.cs", Code.Source($$"""
                {{errors}}
                namespace Brimwold;

                /// <summary>Addresses, keys and passwords, from src/Data/BuildSettings.txt.</summary>
                public static class BuildSettings
                {
                {{string.Concat(settings.Select(setting => $"    public static readonly {TypeOf(setting.Value)} {setting.Key} = {setting.Value};\n"))}}
                }
                """));
        });
    }

    static string TypeOf(string value) => value[0] == '"' ? "string" : value is "true" or "false" ? "bool" : "int";
}
