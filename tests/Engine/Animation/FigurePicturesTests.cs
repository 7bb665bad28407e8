/*
 * Shows a crowd of twelve figures in a large texture and counts who can be seen, to make sure that
 * figures drawn once are there at once when they come back, even after long breaks and at other
 * sizes. Only the first pictures may lack some, as a picture does not wait for anybody.
 */
using System.Globalization;

namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class FigurePicturesTests
{
    const int Width = 1080, Height = 1920, Crowd = 12, LongPause = 2000;

    /// <summary>Squares as large as somebody of the crowd, in different colours.</summary>
    static readonly MemoryFiles Files = new() { ["rigs/frames.csv"] = "animation,time,alpha\nStand,0,1" };

    static FigurePicturesTests()
    {
        for (int i = 0; i < Crowd; i++)
        {
            // Green carries the number, so no two pictures are alike; red is full in each, and
            // that is what Show looks for.
            Files[$"Man{i}.svg"] = $"""
                <svg xmlns="http://www.w3.org/2000/svg" viewBox="-100 -200 200 200">
                  <g id="body"><path fill="#FF{i.ToString("X2", CultureInfo.InvariantCulture)}00" d="M-90-190h180v180h-180z"/></g>
                </svg>
                """;
            Files[$"Man{i}.anim"] = "Stand 1";
        }
    }

    [Fact]
    public void WhoWasThereBeforeIsNeverMissing() => Card.Run(static () =>
    {
        new Node().Add<Camera>().HalfHeight = 10;
        using var window = new Texture(Width, Height) { IsTarget = true };
        var crowd = new Node();
        for (int i = 0; i < Crowd; i++)
        {
            var man = new Node($"{i}", crowd) { LocalPosition = new((i % 3 - 1) * 3.5f, 0, i / 3 * 4 - 8) };
            man.Add<SheetFigure>().Sheet = Assets.Load<FrameSheet>($"Man{i}");
        }

        // If the first picture were complete already, the rest would prove nothing.
        Assert.True(Show() < Crowd);
        while (Show() < Crowd) Offscreen.Steps(1);
        // Larger, smaller, and as before: each time after a break in which nobody saw them.
        foreach (float size in new[] { 1, 1.5f, .3f, 1, 1.5f })
        {
            crowd.Active = false;
            for (int i = 0; i < 3; i++)
            {
                Assert.Equal(0, Show());
                Offscreen.Steps(LongPause);
            }
            foreach (var man in crowd.Children) man.LocalScale = new(size);
            crowd.Active = true;
            for (int i = 0; i < 5; i++) Assert.Equal(Crowd, Show());
        }

        // How many can be seen in the next picture, which waits for nobody.
        int Show()
        {
            App.Step();
            Graphics.Target = window;
            Stage.Show(Width, Height);
            Graphics.Target = null;
            var pixels = new uint[Width * Height];
            window.Find()!.GetData(pixels);
            return crowd.Children.Count(man =>
            {
                // Ten units of half height fill 960 pixels, so 96 to a unit. The point half a unit
                // above the node has to lie within the square at each size tried: the first man,
                // at -3.5 and -8, is looked for at 204, 1680.
                int x = Width / 2 + (int)(man.LocalPosition.X * 96), y = Height / 2 - (int)((man.LocalPosition.Z + .5f) * 96);
                return (pixels[y * Width + x] & 0xFF) == 0xFF;
            });
        }
    }, Files);
}
