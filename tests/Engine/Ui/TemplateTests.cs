/*
 * Checks templates from markup to finished layout: styles, nested templates, samples, error
 * messages and edits to files already loaded. Create writes the markup into the files in memory,
 * loads it, creates the nodes and steps the engine once. Places then turns the tree into one line
 * of names and rectangles, which the tests compare with worked-out numbers. The files belong to
 * the test instance, so a test adds its styles and nested templates to them before it calls
 * Create.
 */
using System.Globalization;
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class TemplateTests : EngineTest
{
    /// <summary>
    /// The table turns the prefix UI/ into ui/, so the UI/Test that Create loads is the ui/Test.xml
    /// it has just written.
    /// </summary>
    readonly MemoryFiles _files = new() { ["paths.csv"] = "prefix,folder\nUI/,ui/" };

    public TemplateTests() => App.Start(new AppOptions { Content = _files });

    Node Create(string xml, Samples samples = Samples.None)
    {
        _files["ui/Test.xml"] = xml;
        var node = Assets.Load<Template>("UI/Test")!.Create(null, samples);
        App.Step();
        return node;
    }

    /// <summary>Each visible node with its corner and size, seen from the upper left corner of the root.</summary>
    static string Places(Node root)
    {
        var words = new List<string>();
        var corner = root.Box!.InWorld();
        Walk(root);
        return string.Join(", ", words);

        void Walk(Node node)
        {
            // An inactive node hides all below it, so its children are not walked either.
            if (!node.Active) return;
            var rect = node.Box!.InWorld();
            // A node whose name starts with an angle bracket is left out, but its children are
            // still listed. World y grows upwards, so the top is subtracted from the corner's to
            // count downwards.
            if (node.Name[0] != '<') words.Add(string.Create(CultureInfo.InvariantCulture, $"{node.Name} {rect.X - corner.X:0.#} {corner.Top - rect.Top:0.#} {rect.Width:0.#} {rect.Height:0.#}"));
            foreach (var child in node.Children) Walk(child);
        }
    }

    const string Styles = """
        <Styles>
          <Style name="Wide" w="200" h="50"/>
          <Style name="Framed" style="Wide" pad="10"><Node name="Edge" fill="0"/></Style>
          <Style name="Full" fill="5"/>
        </Styles>
        """;

    /// <summary>
    /// In the nested case Edge comes from the style Framed and takes a place of height 0 in the
    /// column, with its gap. So Title starts at 10 + 0 + 4 = 14, Body at 14 + 10 + 4 = 28 and Foot
    /// at 28 + 40 + 4 = 72, and the hugged height is 72 + 6 + 10 = 88. Mark's offset of 2 2 goes
    /// right and up from Body's corner: 120 - 4 + 2 = 118 and 28 - 2 = 26.
    /// </summary>
    const string Card = """<Column style="Framed" h="hug" gap="4"><Node name="Head" h="20" w="30"/><Node name="Body" size="40 40"><Node name="Mark" size="8 8" at="top-right 2 2"/></Node></Column>""";

    /// <summary>
    /// Of two styles the later one wins: with Wide Full the fill of 5 makes the width 400 - 2 * 5 =
    /// 390, while the written height of 30 is centred at (300 - 30) / 2 = 135. With Full Wide the
    /// width is 200 again, and fill-y leaves 300 - 20 - 40 = 240. In the grid the third cell is
    /// alone in its row and centred at (45 - 20) / 2 = 12.5.
    /// </summary>
    [Theory]
    // What is written wins over styles, a size over a fill and the other way round.
    [InlineData("""<Node name="a" size="400 300"><Node name="b" style="Wide Full" h="30"/></Node>""", "a 0 0 400 300, b 5 135 390 30")]
    [InlineData("""<Node name="a" size="400 300"><Node name="b" style="Full Wide" fill-y="20 40"/></Node>""", "a 0 0 400 300, b 100 20 200 240")]
    // Nested templates: attributes, children behind those of the root, changes inside, a new name last.
    [InlineData("""<Node name="a" size="400 300"><Card name="c" at="top-left" Head.name="Title" Head.h="10" Body.Mark.size="4 6"><Node name="Foot" h="6"/></Card></Node>""",
        "a 0 0 400 300, c 0 0 200 88, Edge 10 10 180 0, Title 85 14 30 10, Body 80 28 40 40, Mark 118 26 4 6, Foot 10 72 180 6")]
    [InlineData("""<Grid name="a" columns="2" gap="5 10"><Node name="n" count="3" size="20 10"/></Grid>""", "a 0 0 45 30, n0 0 0 20 10, n1 25 0 20 10, n2 12.5 20 20 10")]
    [InlineData("""<Scroll name="a" size="100 80" pad="10 0"><Column name="b" pad="0 5"><Node h="300"/></Column></Scroll>""", "a 0 0 100 80, b 10 0 80 310")]
    [InlineData("""<Button name="a" size="100 80"><Row name="b" align="top-left" gap="10"><Node name="c" w="10" h="10"/><Node name="d"/></Row></Button>""", "a 0 0 100 80, b 40 35 20 10, c 40 35 10 10, d 60 35 0 10")]
    public void LaysOut(string xml, string places)
    {
        _files["ui/styles.xml"] = Styles;
        _files["ui/Common/Card.xml"] = Card;
        Assert.Equal(places, Places(Create(xml)));
        Assert.Empty(Logged);
    }

    [Fact]
    public void ScrolledContentStartsAtZeroInEveryCount()
    {
        var view = Create("<Scroll axis='horizontal' at='top 0 -50' size='300 200'><Node w='900'/></Scroll>").Get<ScrollView>()!;
        var content = view.Content!;
        Assert.Equal((Vector2.Zero, Vector3.Zero, new Vector2(900, 200)), (content.AnchoredPosition, content.Node.LocalPosition, content.Size));

        // Moves the content as a scroll would, by its local position; after a step the anchored
        // position must agree with it.
        content.Node.LocalPosition = new(-120, 0, 0);
        App.Step();
        Assert.Equal(new Vector2(-120, 0), content.AnchoredPosition);
        Assert.Equal(view.Node.Box!.InWorld().X - 120, content.InWorld().X);
    }

    /// <summary>
    /// With Full, three cells and two gaps need 3 * 20 + 2 * 10 = 80, so the first starts at (100 -
    /// 80) / 2 = 10. The widths 100|50 are taken in turn, and the narrow cell sits at (300 - 50) /
    /// 2 = 125. With Empty the cells are gone and the inactive node shows.
    /// </summary>
    [Theory]
    [InlineData(Samples.None, "list 0 0 300 100, cell 100 40 100 20")]
    [InlineData(Samples.Full, "list 0 0 300 100, cell 100 10 100 20, cell 125 40 50 20, cell 100 70 100 20")]
    [InlineData(Samples.Empty, "list 0 0 300 100, none 0 0 300 100")]
    public void PreviewsShowExamples(Samples samples, string places)
    {
        var node = Create("""
            <Column name="list" size="300 100" gap="10" align="center">
              <Node name="cell" size="100 20" sample-w="100|50" sample-count="3"/>
              <Node name="none" active="false" empty-active="true"/>
              <Sample><Node name="extra" active="false"/></Sample>
            </Column>
            """, samples);
        Assert.Equal(places, Places(node));
        // The extra node is inactive, so Places can't tell of it and it is looked up by name
        // instead.
        Assert.Equal(samples != Samples.None, node.FindBelow("extra") != null);
    }

    /// <summary>
    /// Only markup that is not closed loses the node a; after the other mistakes it must still be
    /// there.
    /// </summary>
    [Theory]
    [InlineData("<Node>\n<Node name='a'", 2, "not closed", false)]
    [InlineData("<Node><Node name='a' colour='#FFFFFF'/></Node>", 1, "Node has no attribute colour")]
    [InlineData("<Node>\n<Node name='a' w='broad'/></Node>", 2, "w=\"broad\"")]
    [InlineData("<Node><Node name='a' style='Loud'/></Node>", 1, "no style Loud")]
    [InlineData("<Node>\n\n<Image name='a' sprite='ui/Nothing'/></Node>", 3, "no picture ui/Nothing")]
    [InlineData("<Node><Nobody name='a'/></Node>", 1, "no template UI/Common/Nobody")]
    [InlineData("<Node><Use template='UI/Test' name='a'/></Node>", 1, "UI/Test contains itself")]
    [InlineData("<Node>\n<Node name='a' b.w='3'/></Node>", 2, "nothing is called b inside")]
    [InlineData("<Node b.colour='red'>\n<Node name='a'/><Node name='b'/></Node>", 1, "Node has no attribute colour")]
    [InlineData("<Node><Node count='-2'/><Node name='a'/></Node>", 1, "count")]
    public void MistakesAreToldInOneLineAndTheRestIsShown(string xml, int line, string reason, bool whole = true)
    {
        var node = Create(xml);
        // Single matters as much as the text: one mistake must not bring a second message.
        var told = Assert.Single(Logged);
        Assert.Equal(LogKind.Error, told.Kind);
        Assert.StartsWith($"ui/Test.xml:{line}:", told.Text);
        Assert.Contains(reason, told.Text);
        Assert.Equal(whole, node.FindBelow("a") != null);
    }

    [Fact]
    public void EditsShowInWhateverIsCreatedNext()
    {
        _files["ui/styles.xml"] = "<Styles><Style name='Part' w='10' h='10'/></Styles>";
        _files["ui/Common/Inner.xml"] = "<Node name='inner' style='Part'/>";
        var template = Assets.Load<Template>("UI/Common/Inner")!;
        Create("<Column name='outer'><Inner/></Column>");
        var outer = Assets.Load<Template>("UI/Test")!;
        int edits = 0;
        // Added after the first files are written and loaded, so that only the two writes below
        // are counted.
        Templates.Edited += () => edits++;

        _files["ui/styles.xml"] = "<Styles><Style name='Part' w='20' h='10'/></Styles>";
        _files["ui/Common/Inner.xml"] = "<Node name='inner' style='Part' h='30'/>";

        Assert.Equal(2, edits);
        // The template was loaded before the edits and is not loaded again: the width of 20 comes
        // from the new style, the height of 30 from the new attribute, which wins over the style's
        // 10.
        Assert.Equal(new Vector2(20, 30), template.Create().Box!.Size);
        Assert.Equal("outer 0 0 20 30, inner 0 0 20 30", Places(outer.Create()));
    }
}
