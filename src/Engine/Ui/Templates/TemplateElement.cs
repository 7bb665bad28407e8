/*
 * Holds one element of a template as a node of a tree, with the place in the file where it stood.
 * Read builds the tree from XML in one pass, with a stack of the elements still open.
 * TemplateBuilder later walks Children and takes the attributes from it, and Wrong ties each
 * complaint to the element's file, line and column.
 */
using System.Xml;

namespace Brimwold.Engine;

/// <summary>An element of a template file: as it is written, or with its styles and nested templates put in.</summary>
sealed class TemplateElement(string tag, string file, int line, int column)
{
    public string Tag { get; } = tag;
    public string File => file;
    public int Line => line;
    public OrderedDictionary<string, string> Attributes { get; set; } = [];
    public List<TemplateElement> Children { get; } = [];

    /// <summary>The words between the tags: states of an animator.</summary>
    public string Text { get; set; } = "";

    public string? this[string attribute] => Attributes.GetValueOrDefault(attribute);

    /// <summary>
    /// Shares only the place, so that problems still point there; attributes, children and text
    /// start empty.
    /// </summary>
    public TemplateElement Like(string tag) => new(tag, file, line, column);

    public Problem Wrong(string text) => new(file, line, column, text);

    /// <summary>The first element of that name below this one, in file order.</summary>
    public TemplateElement? Find(string name)
    {
        // Depth first: all below one child is searched before its next sibling, and this element
        // itself is not tested.
        foreach (var child in Children)
            if (child["name"] == name) return child;
            else if (child.Find(name) is { } found) return found;
        return null;
    }

    /// <summary>Stands where something is missing.</summary>
    public TemplateElement Placeholder()
    {
        var element = Like("Image");
        element.Attributes["sprite"] = Sprites.Missing.Name;
        return element;
    }

    public IEnumerable<TemplateElement> WithAllBelow() => Children.SelectMany(c => c.WithAllBelow()).Prepend(this);

    public static TemplateElement Read(Stream stream, string file)
    {
        using var reader = XmlReader.Create(stream, new XmlReaderSettings { IgnoreComments = true, DtdProcessing = DtdProcessing.Prohibit });
        var position = (IXmlLineInfo)reader;
        var open = new Stack<TemplateElement>();
        TemplateElement? root = null;
        while (reader.Read())
            switch (reader.NodeType)
            {
                case XmlNodeType.Element:
                    var element = new TemplateElement(reader.Name, file, position.LineNumber, position.LinePosition);
                    if (open.TryPeek(out var parent)) parent.Children.Add(element);
                    root ??= element;
                    // Must be asked before the reader moves to the attributes, where it would no
                    // longer speak of the element. A self-closing element has no end node, so if
                    // pushed it would never be popped.
                    if (!reader.IsEmptyElement) open.Push(element);
                    while (reader.MoveToNextAttribute()) element.Attributes.Add(reader.Name, reader.Value);
                    break;
                case XmlNodeType.EndElement: open.Pop(); break;
                case XmlNodeType.Text or XmlNodeType.CDATA: open.Peek().Text += reader.Value; break;
            }
        // Not null here, since the reader throws on a document without a root element.
        return root!;
    }
}
