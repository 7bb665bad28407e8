/*
 * Checks how the opening tag of an SVG picture is read into its size, pivot, slice margins and
 * named points. One test reads good tags and compares the numbers; the other feeds broken ones and
 * compares the start of the exception's message, which tells file, line and column.
 */
using System.Numerics;

namespace Brimwold.Engine.Tests;

public sealed class PictureMeasuresTests
{
    [Fact]
    public void PlacesAreCountedFromTheCornerOfTheViewBox()
    {
        // The corner (-10, -20) is taken off: the muzzle is at 90 + 10 = 100 and 0 + 20 = 20. The
        // pivot is then a share of the size: (20 + 20) / 80 = .5.
        var gun = PictureMeasures.Read("gun.svg", """<?xml version="1.0"?><svg data-muzzle="90 0" data-pivot="-10 20" viewBox="-10 -20 100 80" data-slice="10 20 30 40">""");
        Assert.Equal(new Vector2(100, 80), gun.Size);
        Assert.Equal(new Vector2(0, .5f), gun.Pivot);
        Assert.Equal(new Margins(10, 20, 30, 40), gun.Slice);
        Assert.Equal(new Vector2(100, 20), gun.Points["muzzle"]);

        Assert.Equal(new Vector2(.5f), PictureMeasures.Read("plain.svg", """<svg viewBox="-10 -20 100 80"/>""").Pivot);
    }

    /// <summary>
    /// A value that cannot be read is told at its attribute, one that makes no sense at the
    /// element's name in column 2. An empty file has no line to tell.
    /// </summary>
    [Theory]
    [InlineData("<html/>", "a.svg:1:2: ")]
    [InlineData("", "a.svg: ")]
    [InlineData("<!-- old -->\n<svg/>", "a.svg:2:2: ")]
    [InlineData("<svg viewBox='0 0 10'/>", "a.svg:1:6: ")]
    [InlineData("<svg viewBox='0 0 10 wide'/>", "a.svg:1:6: ")]
    [InlineData("<svg viewBox='0 0 10 0'/>", "a.svg:1:2: ")]
    [InlineData("<svg viewBox='0 0 9000 10'/>", "a.svg:1:2: ")]
    [InlineData("<svg viewBox='0 0 10 10'\n data-pivot='5'/>", "a.svg:2:2: ")]
    [InlineData("<svg viewBox='0 0 10 10' data-slice='5 0 5 0'/>", "a.svg:1:2: ")]
    [InlineData("<svg viewBox='0 0 10 10' data-slice='-1 0 5 0'/>", "a.svg:1:2: ")]
    [InlineData("<svg viewBox='0 0 10 10", "a.svg:1:")]
    public void NonsenseIsToldWithItsPlace(string head, string place) =>
        Assert.StartsWith(place, Assert.Throws<ContentException>(() => PictureMeasures.Read("a.svg", head)).Message);
}
