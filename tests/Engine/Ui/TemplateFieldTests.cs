/*
 * Checks how a template fills a component's members when it creates nodes: references by node
 * name, and other values through set. attributes. Create starts the engine anew over one file in
 * memory, loads that file as a template and creates its nodes. The components declared first are
 * the targets, and the static constructor makes their names known to the markup before a test
 * runs. The table of types is shared, so the test that swaps a button class has to put it back.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class TemplateFieldTests : EngineTest
{
    public enum Kind { Calm, Wild }

    public sealed class Panel : Component
    {
        public Text? Title;
        public Text? Hidden;
        public Part? Side;
        public Animator? Show;
        public Group? Root;
        public Node? Other;
        public Button[] Tabs = [];
        public List<Node> Cells = [];
        /// <summary>
        /// Private, so a set. attribute reaches it through Kept; SpeedNow only lets the test read
        /// it.
        /// </summary>
        [Kept] float Speed { get; set; }
        public int? Limit { get; set; }
        public Kind Kind;
        public Vector2 Gap;
        public List<Color> Tints = [];
        public Curve? Path;
        public string Word = "";
        [NotKept] public Text? Mine;
        public float SpeedNow => Speed;
    }

    public sealed class Part : Component
    {
        public Text? Title;
    }

    public sealed class Needy : Component
    {
        public Text Needed = null!;
        public Text? Optional;
        [NotKept] public Text Own = null!;
        public List<Text> Some = [];
    }

    public sealed class OwnButton : Button;
    public sealed class LoudButton : Button;

    static TemplateFieldTests() => TemplateTypes.Add(typeof(Panel).Assembly);

    Node Create(string xml)
    {
        App.Start(new AppOptions { Content = new MemoryFiles { ["ui/Test.xml"] = xml } });
        return Assets.Load<Template>("ui/Test")!.Create();
    }

    [Fact]
    public void FieldsGetTheNodesOfTheirNames()
    {
        var window = Create("""
            <Window controller="Panel" set.Other="Deep" set.Cells="Deep Tabs1">
              <Node name="Root">
                <Animator name="Show">Show 1</Animator>
                <Node name="Side" component="Part"><Text name="Title" text="inner"/><Text name="Hidden"/><Node name="Deep"/></Node>
                <Text name="Title" text="outer"/><Text name="Mine"/>
                <Button name="Tabs" count="2"/>
              </Node>
            </Window>
            """);
        var panel = window.Get<Panel>()!;

        // Two nodes are called Title. The one inside Side goes to the Part there, so the Panel
        // gets the outer one, although the inner one comes first in the markup.
        Assert.Equal(("outer", "inner"), (panel.Title!.Value, panel.Side!.Title!.Value));
        // Hidden lies inside Side as well, but Part has no such field, and the Panel still finds
        // it.
        Assert.Equal(("Hidden", "Deep"), (panel.Hidden!.Node.Name, panel.Other!.Name));
        Assert.Same(window.Child(0).Get<Animator>(), panel.Show);
        Assert.Same(window.Child(0).Get<Group>(), panel.Root);
        Assert.Equal(["Tabs0", "Tabs1"], panel.Tabs.Select(t => t.Node.Name));
        Assert.Equal(["Deep", "Tabs1"], panel.Cells.Select(n => n.Name));
        Assert.Null(panel.Mine);
        Assert.Empty(Logged);
    }

    [Fact]
    public void PlainFieldsAreSetByValue()
    {
        var panel = Create("""
            <Node component="Panel" set.Speed="-1.5" set.Limit="7" set.Kind="wild" set.Gap="8" set.Tints="#FF0000 #00FF0080" set.Path="0 1, 1 3" set.Word="a b"/>
            """).Get<Panel>()!;

        // The enum name matches in lower case, and the single 8 fills both halves of Gap.
        Assert.Equal((-1.5f, 7, Kind.Wild, new Vector2(8), "a b"), (panel.SpeedNow, panel.Limit, panel.Kind, panel.Gap, panel.Word));
        Assert.Equal(["#FF0000FF", "#00FF0080"], panel.Tints.Select(t => t.ToString()));
        Assert.Equal(3, panel.Path!.At(1));
    }

    [Fact]
    public void TheGamesOwnClassesStandForThoseOfTheEngine()
    {
        TemplateTypes.Use<Button, OwnButton>();
        try
        {
            var node = Create("""<Node><Button sink="3"/><Button component="LoudButton" sink="4"/></Node>""");
            Assert.Equal([typeof(OwnButton), typeof(LoudButton)], node.AllBelow<Button>().Select(b => b.GetType()));
            Assert.Equal([3f, 4f], node.AllBelow<Button>().Select(b => b.Sink));
        }
        finally { TemplateTypes.Use<Button, Button>(); }
    }

    [Fact]
    public void WhatAComponentNeedsIsMissed()
    {
        Create("<Node>\n<Node component='Needy'><Node name='Needed'/></Node></Node>");
        Assert.Equal("ui/Test.xml:2:2: Needy finds no Text Needed", Assert.Single(Logged).Text);
    }
}
