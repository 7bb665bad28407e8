/*
 * Runs the sprite service against files in memory and a cache folder of its own. Sprites.Get hands
 * out a sprite with its size at once, while its Cut, the place of its pixels on a texture, stays
 * null until the picture has been drawn; Until steps the engine until that has happened.
 * CacheFile.Folder is static, so the constructor redirects it and Dispose puts it back.
 */
using System.Numerics;
using SkiaSharp;

namespace Brimwold.Engine.Tests;

/// <summary>Pictures as the running game has them, though without a graphics card: textures are mere sizes.</summary>
[Collection("Engine")]
public sealed class SpriteTests : EngineTest
{
    const string Square = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 20"><path d="M0,0H20V20H0Z"/></svg>""";

    readonly MemoryFiles _files = new()
    {
        ["art/ui/Square.svg"] = Square,
        ["art/ui/Bar.svg"] = Square.Replace("0 0 20 20", "0 0 40 20"),
        ["art/ui/Torn.svg"] = Square.Replace("</svg>", ""),
        ["art/ui/NoSize.svg"] = "<svg/>",
    };
    /// <summary>
    /// Field initialisers run before the base constructor, so this is the folder as it was before
    /// the engine started for this test.
    /// </summary>
    readonly string _userCache = CacheFile.Folder;

    public SpriteTests()
    {
        // Has to come before the start below, so that this start already finds the new folder. The
        // base constructor has started the engine once before, without files.
        CacheFile.Folder = Directory.CreateTempSubdirectory("brimwold").FullName;
        App.Start(new AppOptions { Content = _files, Headless = false });
    }

    public override void Dispose()
    {
        // Nobody may still write into the folder.
        Pictures.Complete(() => { });
        // The engine stops before its folder is deleted.
        base.Dispose();
        Directory.Delete(CacheFile.Folder, true);
        CacheFile.Folder = _userCache;
    }

    [Fact]
    public void MeasuresAreThereAtOnceAndPixelsSoon()
    {
        // Letter case does not count: the file is art/ui/Bar.svg. A name without a file gives
        // null, and so does null itself.
        var bar = Sprites.Get("UI/bar")!;
        Assert.Equal(new Vector2(40, 20), bar.Size);
        Assert.Null(Sprites.Get("ui/Nothing"));
        Assert.Null(Sprites.Get(null));

        Assert.Null(bar.Cut);
        Until(() => bar.Cut != null);
        Assert.NotNull(Sprites.Get("ui/Square")!.Cut);
    }

    [Fact]
    public void DamagedPicturesAreToldOnceAndReplaced()
    {
        // The second scale asks for both pictures anew, yet the log must still hold one line for
        // each. Their Cut comes all the same, from what replaces them.
        foreach (float scale in new[] { 1, 2 })
        {
            Pictures.Fit(scale);
            foreach (var name in new[] { "ui/Torn", "ui/NoSize" })
            {
                Until(() => Sprites.Get(name)!.Cut != null);
                Until(() => Pictures.Preload("ui").IsDone);
            }
        }
        Assert.Collection(Logged.Where(e => e.Kind == LogKind.Error).Select(e => e.Text).Order(),
            text => Assert.StartsWith("art/ui/NoSize.svg:1:2: ", text), text => Assert.StartsWith("art/ui/Torn.svg:1:", text));
    }

    [Fact]
    public void WhatIsShownStaysUntilTheNewPictureIsThere()
    {
        var square = Sprites.Get("ui/Square")!;
        Until(() => square.Cut != null);
        var old = square.Cut;

        _files["art/ui/Square.svg"] = Square.Replace("0 0 20 20", "0 0 500 500");
        // Get notices the changed file and updates the sprite it gave out before. Whoever holds
        // that sprite sees the new size at once and the old pixels until the new ones are there.
        Assert.Same(square, Sprites.Get("ui/Square"));
        Assert.Equal(new Vector2(500), square.Size);
        Assert.Equal(old, square.Cut);
        Until(() => square.Cut != old);
        Assert.InRange(square.Cut!.Value.Region.Texture.Width, 20, 500);

        // Another size of the window draws them anew, at most once for each step.
        int width = square.Cut!.Value.Region.Texture.Width;
        // 1.9 and 2 fall into the same step: the first leads to a larger picture, the second finds
        // nothing to draw, so Preload is done without waiting.
        Pictures.Fit(1.9f);
        Until(() => square.Cut!.Value.Region.Texture.Width > width);
        var sharp = square.Cut;
        Pictures.Fit(2);
        Assert.True(Pictures.Preload("ui").IsDone);
        Assert.Equal(sharp, square.Cut);
    }

    [Fact]
    public void ThoseUnusedForLongestMakeRoom()
    {
        for (int i = 0; i < 12; i++) _files[$"art/places/Place{i}.svg"] = Square.Replace("20", "2000");
        for (int i = 0; i < 12; i++)
        {
            // The square is asked for in every round and so stays in use, while Place0 is last
            // asked for in the first round and has to go.
            Until(() => Sprites.Get($"places/Place{i}")!.Cut != null && Sprites.Get("ui/Square")!.Cut != null);
            Steps(60);
        }
        Assert.NotNull(Sprites.Get("places/Place11")!.Cut);
        Assert.NotNull(Sprites.Get("ui/Square")!.Cut);
        Assert.Null(Sprites.Get("places/Place0")!.Cut);
        Until(() => Sprites.Get("places/Place0")!.Cut != null);

        // At 60 steps a second this is a little over a minute, in which nobody asks for Place0.
        Steps(3700);
        Assert.Null(Sprites.Get("places/Place0")!.Cut);
        Until(() => Sprites.Get("places/Place0")!.Cut != null);
    }

    [Fact]
    public void OnePictureHoldsAllThatIsDrawnInIt()
    {
        for (int i = 0; i < 7; i++) _files[$"art/places/Place{i}.svg"] = Square.Replace("20", "2000");
        int rounds = 0, whole = 0;
        // The action runs again while pictures it asked for are missing. The count is overwritten
        // each time, so it tells of the last round, which must have had the seven together.
        Pictures.Complete(() =>
        {
            Assert.True(++rounds < 10);
            whole = Enumerable.Range(0, 7).Count(static i => Sprites.Get($"places/Place{i}")!.Cut != null);
        });
        Assert.Equal(7, whole);
    }

    [Theory]
    [InlineData(SKEncodedImageFormat.Png)]
    [InlineData(SKEncodedImageFormat.Jpeg)]
    public void DecodesPhotos(SKEncodedImageFormat format)
    {
        using var photo = new SKBitmap(30, 20);
        using var file = photo.Encode(format, 90);
        var sprite = Sprites.Decode(file.AsSpan(), "portrait")!;
        Assert.Equal(new Vector2(30, 20), sprite.Size);
        Until(() => sprite.Cut != null);
        // Half a file or three stray bytes give null, not an exception.
        Assert.Null(Sprites.Decode(file.AsSpan()[..(int)(file.Size / 2)]));
        Assert.Null(Sprites.Decode([1, 2, 3]));
    }

    /// <summary>
    /// The sleep gives other threads time to draw, and the step lets the engine take over what they
    /// made. 12,000 turns of 5 ms make at least a minute before it fails. The condition is asked
    /// once more at the end, so it must bear being repeated; often its own Get is what requests the
    /// picture.
    /// </summary>
    void Until(Func<bool> condition)
    {
        for (int i = 0; i < 12_000 && !condition(); i++)
        {
            Thread.Sleep(5);
            App.Step();
        }
        Assert.True(condition());
    }
}
