namespace Brimwold.Engine;

/// <summary>A file of templates or styles as it is written.</summary>
sealed class TemplateFile : IAsset<TemplateFile>
{
    public required TemplateElement Root { get; init; }

    public static TemplateFile? Read(string path)
    {
        using var stream = Assets.Files!.Open(path + ".xml");
        return stream == null ? null : new() { Root = TemplateElement.Read(stream, path + ".xml") };
    }
}
