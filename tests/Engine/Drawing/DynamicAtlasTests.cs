using SkiaSharp;

namespace Brimwold.Engine.Tests;

public sealed class DynamicAtlasTests
{
    [Fact]
    public void APageGoesWithItsLastPicture()
    {
        // Each fills a page.
        var picture = PicturePixels.Draw(10, 10, trim: false, static canvas => canvas.Clear(SKColors.White));
        var atlas = new DynamicAtlas(pageSize: 16, maxPages: 2);
        var (first, second) = (atlas.Add(picture), atlas.Add(picture));
        atlas.Leave(first);
        var third = atlas.Add(picture);
        Assert.Equal(3, new[] { first.Texture, second.Texture, third.Texture }.Distinct().Count());
        Assert.Equal(0, atlas.Generation);
    }
}
