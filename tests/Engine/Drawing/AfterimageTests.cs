/*
 * Checks by the grey of one pixel that a picture left behind fades evenly over what follows.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class AfterimageTests
{
    [Fact]
    public void What_was_seen_fades_over_what_has_taken_its_place() => Card.Run(() =>
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>();
        var sheet = new Node("sheet", screen).Add<Box>().Node.Add<Image>();
        Offscreen.Steps(1);
        Afterimage.Leave(.5f);
        sheet.Node.Active = false;
        Assert.Equal(255, Grey());
        // 15 steps are a quarter of a second, half of the fade; 16 more end just past it.
        Offscreen.Steps(15);
        Assert.Equal(128, Grey(), 3f);
        Offscreen.Steps(16);
        Assert.Equal(0, Grey());
    });

    static float Grey()
    {
        using var picture = SkiaSharp.SKBitmap.FromImage(Offscreen.Picture(90, 160));
        return picture.GetPixel(45, 80).Red;
    }
}
