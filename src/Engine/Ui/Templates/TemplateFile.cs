using System.Xml;

namespace Brimwold.Engine;

/// <summary>A file of templates or styles as it is written.</summary>
sealed class TemplateFile : IAsset<TemplateFile>
{
    public required TemplateElement Root { get; init; }

    public static TemplateFile? Read(string path)
    {
        var file = path + ".xml";
        using var stream = Assets.Files!.Open(file);
        if (stream == null) return null;
        try { return new() { Root = TemplateElement.Read(stream, file) }; }
        catch (XmlException e)
        {
            // The message ends with the place, which stands before it anyway.
            int end = e.Message.LastIndexOf(" Line ", StringComparison.Ordinal);
            throw new ContentException(new(file, e.LineNumber, e.LinePosition, end < 0 ? e.Message : e.Message[..end]));
        }
    }
}
