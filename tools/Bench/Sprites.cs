using System.Diagnostics;
using System.Numerics;
using Brimwold.Engine;
using Color = Brimwold.Engine.Color;
using Texture = Brimwold.Engine.Texture;

namespace Brimwold.Bench;

/// <summary>10,000 sprites through the painter, against one bare draw call of the same quads into the same target.</summary>
static class Sprites
{
    const int Count = 10_000, Rounds = 15;

    public static Figure Measure()
    {
        Offscreen.Start(new AppOptions());
        using var target = new Texture(1080, 1920) { IsTarget = true };
        var (places, region) = (Places(), Picture());
        using var bare = new BareQuads(places, region);

        // Side by side, so that whatever else the machine does weighs on both. The first rounds only warm up.
        var ratios = new double[Rounds];
        for (int i = -2; i < Rounds; i++)
        {
            double ratio = Quickest(target, () => Paint(places, region)) / Quickest(target, bare.Draw);
            if (i >= 0) ratios[i] = ratio;
        }
        return new Figure("sprites", Timing.Median(ratios), 1.3);
    }

    /// <summary>Of three, since the rest of the machine is never quiet.</summary>
    static double Quickest(Texture target, Action draw) => Math.Min(Time(target, draw), Math.Min(Time(target, draw), Time(target, draw)));

    static double Time(Texture target, Action draw)
    {
        var pixel = new byte[4];
        Graphics.Target = target;
        Graphics.Device!.Clear(Microsoft.Xna.Framework.Color.Black);
        var watch = Stopwatch.StartNew();
        draw();
        // Reading back waits until everything is drawn.
        Graphics.Target = null;
        target.Find()!.GetData(0, new Microsoft.Xna.Framework.Rectangle(0, 0, 1, 1), pixel, 0, 4);
        return watch.Elapsed.TotalMilliseconds;
    }

    static void Paint(Place[] places, Region region)
    {
        var painter = Graphics.Painter!;
        painter.Begin(new Matrix3x2(1, 0, 0, -1, 0, 1920), new Vector2(1080, 1920));
        foreach (ref readonly var place in places.AsSpan()) painter.Quad(region, new Rect(-24, -24, 48, 48), place, new Paint(Color.White));
        painter.Flush();
    }

    static Place[] Places()
    {
        Rand.Seed(1);
        var places = new Place[Count];
        foreach (ref var place in places.AsSpan())
            place = new Place(Matrix3x2.CreateRotation(Rand.Float(0, 6)) * Matrix3x2.CreateTranslation(Rand.Float(40, 1040), Rand.Float(40, 1880)));
        return places;
    }

    static Region Picture()
    {
        var pixels = new byte[64 * 64 * 4];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i % 4 == 3 ? 255 : i / 64);
        return new DynamicAtlas().Add(64, 64, pixels);
    }
}
