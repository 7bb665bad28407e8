/*
 * Checks how boxes get their sizes and places, alone and inside Row, Column and Grid. The helpers
 * build small trees under _screen, which is 1080 by 1920 here; App.Step lays them out, and World
 * reads the result as a rectangle measured from the lower left corner. Shown plays the part of a
 * text or a picture, so that expected sizes can be worked out without fonts. Sizes are up to date
 * only after a step, Layout.Run or RebuildNow, whereas a place set by hand can be read at once.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class BoxTests : EngineTest
{
    /// <summary>Shows something of a given size; a text gives way and wraps to the same area.</summary>
    sealed class Shown(float wide, float high, bool isText) : Component, IContentSize
    {
        /// <summary>
        /// Tests change these directly. The box learns nothing of it until Invalidate is called.
        /// </summary>
        public float Wide = wide, High = high;
        public bool Flows => isText;
        /// <summary>
        /// Null means no size of its own, here when Wide is 0. A text names its width on one line
        /// whatever the height; a picture follows a given height: 200 by 100 at height 40 is 80
        /// wide.
        /// </summary>
        public float? WidthFor(float? height) => Wide == 0 ? null : isText || height == null ? Wide : height * Wide / High;
        /// <summary>
        /// A text gets as many rows as its width needs: 200 wide and 10 high in a room of 100 makes
        /// two rows, 20. A picture keeps its shape instead.
        /// </summary>
        public float? HeightFor(float width) => Wide == 0 ? null : isText ? High * MathF.Ceiling(Wide / width) : width * High / Wide;
    }

    readonly Box _screen;

    public BoxTests() => _screen = new Node("screen").Add<Box>();

    static Box Under(Box parent, string name = "box") => new Node(name, parent.Node).Add<Box>();

    static Box Sized(Box parent, float wide, float high)
    {
        var box = Under(parent);
        box.Size = new(wide, high);
        return box;
    }

    static Box Text(Box parent, float wide, float high = 10)
    {
        var box = Under(parent);
        box.Node.Add(new Shown(wide, high, isText: true));
        return box;
    }

    static Box Picture(Box parent, float wide, float high)
    {
        var box = Under(parent);
        box.Node.Add(new Shown(wide, high, isText: false));
        return box;
    }

    /// <summary>
    /// Held to the lower left corner of the screen, so that places inside the arrangement equal
    /// those on the screen. With a width of 0 no size is set and it comes from the rules or the
    /// content.
    /// </summary>
    static T Arranged<T>(Box parent, float wide, float high) where T : Arrangement, new()
    {
        var box = Under(parent).At(Align.BottomLeft);
        if (wide > 0) box.Size = new(wide, high);
        return box.Node.Add<T>();
    }

    static Rect World(Box box) => box.InWorld();

    [Fact]
    public void RootFillsTheScreenAndChildrenHoldToItsCorners()
    {
        // Offsets count from the corner held to: 1080 - 10 - 100 = 970 and 1920 - 20 - 50 = 1850.
        // Fill takes left, top, right, bottom, so the inner box starts at 971 and 1850 + 4, and is
        // 100 - 1 - 3 by 50 - 2 - 4.
        var top = Sized(_screen, 100, 50).At(Align.TopRight, -10, -20);
        var inner = Under(top).Fill(new(1, 2, 3, 4));
        App.Step();

        Assert.Equal(new Rect(0, 0, 1080, 1920), World(_screen));
        Assert.Equal(new Rect(970, 1850, 100, 50), World(top));
        Assert.Equal(new Rect(971, 1854, 96, 44), World(inner));
    }

    [Fact]
    public void PlacesAgreeWhicheverOfThemIsSet()
    {
        // The parent covers 1620 to 1920 in height, so an offset of 5 from its lower left corner
        // is 1625.
        var parent = Sized(_screen, 400, 300).At(Align.TopLeft);
        var box = Sized(parent, 40, 20).At(Align.BottomLeft, 5, 5);
        App.Step();
        Assert.Equal(new Rect(5, 1625, 40, 20), World(box));

        box.Node.LocalPosition += new Vector3(10, 0, 7);
        Assert.Equal(new Vector2(15, 5), box.AnchoredPosition);
        box.AnchoredPosition = new(0, 8);
        Assert.Equal(new Rect(0, 1628, 40, 20), World(box));
        // This is 180 above the lower edge of the parent. When the parent shrinks to 200 that edge
        // rises to 1720, and the box goes with it to 1900, since the offset from its corner is
        // what is kept.
        box.Node.Position = new(200, 1800, 0);
        parent.Size = new(500, 200);
        App.Step();

        Assert.Equal(new Rect(200, 1900, 40, 20), World(box));
    }

    [Fact]
    public void CodeMayPlaceAndResizeBeforeTheFirstLayout()
    {
        // Nothing is placed yet, so the panel lies in the middle of the screen, at 540, 960. The
        // moved box counts from there to its own middle: 100 - 20 and 50 - 20. An inset of 80 on
        // the left alone shifts the middle of the stretched box by 40, to 580, and the size set
        // afterwards spreads evenly around it.
        var panel = Under(_screen);
        var moved = Sized(panel, 40, 40);
        moved.Node.LocalPosition = new(100, 50, 0);
        var stretched = Under(panel).Fill(new(80, 0, 0, 0));
        stretched.Size = new(300, 10);
        App.Step();

        Assert.Equal(new Rect(540 + 80, 960 + 30, 40, 40), World(moved));
        Assert.Equal(new Rect(580 - 150, 955, 300, 10), World(stretched));
    }

    [Fact]
    public void WithoutAParentABoxLiesWhereItsNodeIs()
    {
        var sized = new Node("sized").Add<Box>();
        sized.Size = new(100, 50);
        var lying = new Node("lying");
        // With a WorldCanvas the node's position belongs to the scene, and layout must leave it as
        // it was set. The sized box without a parent lies around its node at zero.
        lying.Add<WorldCanvas>();
        lying.Add<Box>();
        lying.Position = new(3, 0, 4);
        App.Step();
        Assert.Equal(new Rect(-50, -25, 100, 50), World(sized));
        Assert.Equal(new Vector3(3, 0, 4), lying.Position);
    }

    [Fact]
    public void AnotherParentKeepsThePlaceInTheWorldOrTheOneAskedFor()
    {
        var panel = Sized(_screen, 400, 300).At(Align.TopLeft);
        var box = Sized(_screen, 10, 10).At(Align.BottomLeft, 50, 60);
        App.Step();

        // With keepWorld the offset is worked out anew so that the box stays where it is. Without
        // it the offset itself is kept, and 7, 8 then counts from the corner of the new parent.
        // ResetPlace sets it to zero: the panel's corner at 0, 1620.
        box.Node.SetParent(panel.Node, keepWorld: true);
        App.Step();
        Assert.Equal(new Rect(50, 60, 10, 10), World(box));
        box.AnchoredPosition = new(7, 8);
        box.Node.SetParent(_screen.Node);
        App.Step();
        Assert.Equal(new Rect(7, 8, 10, 10), World(box));
        box.Node.SetParent(panel.Node);
        box.Node.ResetPlace();
        App.Step();
        Assert.Equal(new Rect(0, 1620, 10, 10), World(box));
    }

    [Fact]
    public void SizesAreThereAtOnceAlsoWhereNothingIsShown()
    {
        var window = Under(_screen);
        window.Node.Active = false;
        var column = new Node("column", window.Node).Add<Column>();
        column.Node.Add<Box>();
        var text = Text(column.Node.Box!, 120, 30);
        // Runs without a step and below a node that is not active, and sizes the column above the
        // text too.
        text.RebuildNow();
        Assert.Equal((new Vector2(120, 30), new Vector2(120, 30)), (text.Size, column.Node.Box!.Size));
    }

    /// <summary>
    /// The boxes are 40 and 60 wide in a row of 100. Read from the left the first is at 0 and the
    /// second at 40; read from the right the first ends at 100, so it begins at 60, and the second
    /// at 0.
    /// </summary>
    [Theory]
    [InlineData("EN", 0, 40), InlineData("KSA", 60, 0)]
    public void WhatIsReadBeginsWhereItsLanguageDoes(string language, int name, int value)
    {
        Texts.Language = language;
        var row = Arranged<Row>(_screen, 100, 10);
        row.Reads = true;
        var boxes = new[] { 40, 60 }.Select(width => Sized(row.Node.Box!, width, 10)).ToArray();
        App.Step();
        Assert.Equal([name, value], boxes.Select(box => World(box).X));
        var text = boxes[0].Node.Add<Text>();
        (text.Px, text.Align, text.Value) = (10, Align.Left, "a");
        // Align.Left means the side where reading begins: in the box 40 wide even a Latin letter
        // then stands in the right half.
        Assert.Equal(language == "KSA", text.Layout.PlaceOf(0).X > 20);
    }

    [Fact]
    public void RowSharesItsRoom()
    {
        // Both boxes and the gap take 110 of 300, so held to the right they begin at 190, and at
        // the top at 100 - 20 and 100 - 30. The box given a place of its own by At is left out of
        // the row.
        var row = Arranged<Row>(_screen, 300, 100);
        row.Gap = new(10);
        row.Align = Align.TopRight;
        var box = row.Node.Box!;
        var (a, b) = (Sized(box, 40, 20), Sized(box, 60, 30));
        var loose = Sized(box, 5, 5).At(Align.BottomLeft);
        App.Step();
        Assert.Equal([new(190, 80, 40, 20), new(240, 70, 60, 30), new(0, 0, 5, 5)], new[] { World(a), World(b), World(loose) });

        // A box without size or content takes what is left, 300 - 40 - 60 - 2 * 10 = 180, and the
        // full height.
        var spacer = Under(box);
        spacer.Node.SiblingIndex = 1;
        App.Step();
        Assert.Equal([new(0, 80, 40, 20), new(50, 0, 180, 100), new(240, 70, 60, 30)], new[] { World(a), World(spacer), World(b) });

        a.Node.Active = false;
        spacer.Node.Destroy();
        App.Step();
        App.Step();
        Assert.Equal(new Rect(240, 70, 60, 30), World(b));
    }

    [Fact]
    public void TextsGiveWayAndGetHigher()
    {
        var column = Arranged<Column>(_screen, 0, 0);
        column.Node.Box!.WidthRule = 220;
        var row = Under(column.Node.Box!).Node.Add<Row>();
        // The firm box keeps its 100 of the 220. The texts want 240 but only 120 are left, so each
        // gives way in proportion, to 100 and 20. Both then need two rows, and the height of 20
        // passes up through the row to the column.
        var (firm, first, second) = (Sized(row.Node.Box!, 100, 15), Text(row.Node.Box!, 200), Text(row.Node.Box!, 40));
        row.Node.Box!.WidthRule = Length.Fill();
        App.Step();

        Assert.Equal([100, 100, 20], new[] { firm.Width, first.Width, second.Width });
        Assert.Equal([20, 20, 20], new[] { first.Height, second.Height, column.Node.Box!.Height });
    }

    [Fact]
    public void PictureKeepsItsShapeAndHugsHaveALimit()
    {
        var hug = Under(_screen).At(Align.Bottom);
        // The box takes the size of its content plus the padding of 4 and 6: 80 by 40 becomes 84
        // by 46. At height 80 the picture is 160 wide; the box stops at its limit of 90 while the
        // picture keeps its shape and stands out.
        hug.WidthRule = Length.Hug(90);
        hug.HeightRule = Length.Hug();
        hug.Pad = new(1, 2, 3, 4);
        var picture = Picture(hug, 200, 100);
        picture.HeightRule = 40;
        App.Step();
        Assert.Equal((new Vector2(80, 40), new Vector2(84, 46)), (picture.Size, hug.Size));

        picture.HeightRule = 80;
        App.Step();
        Assert.Equal((new Vector2(160, 80), new Vector2(90, 86)), (picture.Size, hug.Size));

        // A child that fills takes its size from the parent, so it can't also give one: only the
        // padding is left.
        picture.Fill();
        App.Step();
        Assert.Equal(new Vector2(4, 6), hug.Size);
    }

    [Fact]
    public void GridBreaksIntoLines()
    {
        // Two cells and a gap take 210 of 250, a third would need 320. The first line starts at
        // 20, and a box of 20 by 10 lies in the middle of its cell: 60, 270. The second cell
        // begins at 130 and its box fills it but for 5 on each side. The last cell is centred
        // alone on the second line.
        var grid = Arranged<Grid>(_screen, 250, 300);
        grid.Cell = new(100, 50);
        grid.Gap = new(10, 20);
        grid.Align = Align.Top;
        var cells = Enumerable.Range(0, 3).Select(_ => Sized(grid.Node.Box!, 20, 10)).ToArray();
        cells[1].Fill(new(5, 5, 5, 5));
        App.Step();
        Assert.Equal([new(60, 270, 20, 10), new(135, 255, 90, 40), new(115, 200, 20, 10)], cells.Select(World));
    }

    [Fact]
    public void MovingCostsNoLayoutAndChangesLayOutOnlyWhatTheyTouch()
    {
        var (left, right) = (Under(_screen), Under(_screen));
        var watched = new Counter();
        Under(left).Node.Add(watched);
        var moved = Text(right, 30);
        App.Step();
        // Taken after the first layout, so that only questions asked later count.
        int before = watched.Asked;

        moved.Node.LocalPosition = new(5, 5, 0);
        moved.Shift = new(0, 3);
        moved.Node.Get<Shown>()!.Wide = 50;
        moved.Invalidate();
        App.Step();

        Assert.Equal((50, before), (moved.Width, watched.Asked));
        // Shift is added to the place set by hand, 5 + 3, without replacing it.
        Assert.Equal(new Vector3(5, 8, 0), moved.Node.LocalPosition);
    }

    sealed class Counter : Component, IContentSize
    {
        public int Asked;
        public bool Flows => true;
        public float? WidthFor(float? height) => 10;
        /// <summary>
        /// Counts how often it is asked. A layout that reached this branch would raise the number.
        /// </summary>
        public float? HeightFor(float width) => ++Asked;
    }

    [Fact]
    public void ChangesInEveryFrameTakeNoMemory()
    {
        var column = Arranged<Column>(_screen, 0, 0);
        var text = Text(Under(column.Node.Box!), 30);
        Sized(column.Node.Box!, 50, 50);
        Arranged<Grid>(column.Node.Box!, 100, 100);
        // Layout.Run is called by itself, to leave the rest of a frame out of the measurement. The
        // first change lets the buffers grow; the second must take nothing.
        void Change()
        {
            text.Node.Get<Shown>()!.Wide += 1;
            text.Invalidate();
            Layout.Run();
        }
        Change();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Change();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
