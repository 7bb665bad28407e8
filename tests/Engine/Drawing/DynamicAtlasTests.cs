/*
 * Checks when DynamicAtlas gives up a page, with 40 equal pictures that fill two pages and half of
 * a third.
 */
using SkiaSharp;

namespace Brimwold.Engine.Tests;

public sealed class DynamicAtlasTests
{
    [Fact]
    public void APageGoesWhenLittleIsLeftOnIt()
    {
        var picture = PicturePixels.Draw(14, 14, trim: false, static canvas => canvas.Clear(SKColors.White));
        var atlas = new DynamicAtlas(pageSize: 64, maxPages: int.MaxValue);
        // Sixteen fill a page.
        var pictures = Enumerable.Range(0, 40).Select(_ => atlas.Add(picture)).ToList();
        var (first, second, third) = (pictures[0].Texture, pictures[16].Texture, pictures[32].Texture);
        Assert.Null(atlas.TakeWornPage());

        // Leaves 4 of 16 on the first page, which makes it worn.
        foreach (var region in pictures[4..16]) atlas.Leave(region);
        Assert.Equal(first, atlas.TakeWornPage());
        // The four that stay are added again, and lie where there is room.
        Assert.All(Enumerable.Range(0, 4), _ => Assert.Equal(third, atlas.Add(picture).Texture));
        // The page was handed out once and is not offered again.
        Assert.Null(atlas.TakeWornPage());

        foreach (var region in pictures[16..32]) atlas.Leave(region);
        Assert.Equal(second, atlas.TakeWornPage());
        // Pages went one by one, without the atlas starting over.
        Assert.Equal(0, atlas.Generation);
    }
}
