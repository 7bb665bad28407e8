/*
 * Sets many moments of a figure or an effect side by side on one screen. Figure and Effect give
 * each picture its own speed or length, so that all reach their moments together after Seconds;
 * Figures shows several figures at the same moment instead. Each makes a list of actions that fill
 * a node, and Show lays these nodes out in a grid, shrinks it to fit and returns its box. The
 * caller must let the engine run for Seconds before taking the picture.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>Moments of something that moves, side by side on the screen.</summary>
static class Film
{
    /// <summary>Seconds after which every picture of the film stands at its moment.</summary>
    public const float Seconds = 1;

    const int Columns = 6;
    const float Margin = 40;

    // For the sign that stands in place of what is missing or damaged.
    static readonly Rect Unknown = new(-60, 0, 120, 120);

    public static Box Figure(string name)
    {
        if (Skeleton.Get(name) is not { } figure) return Show(Unknown, [node => node.Add(new Rig { Figure = name })]);
        var clips = figure.Clips.All;
        var skin = SkinOf(figure);
        // About 36 pictures are shared among the clips, from one to six for each: 4 clips get 6,
        // 10 get 3, 40 get 1. The inner Max keeps a figure without clips from dividing by zero.
        int moments = Math.Clamp(36 / Math.Max(1, clips.Count), 1, Columns);
        var pictures = new List<Action<Node>>();
        foreach (var clip in clips)
            for (int i = 0; i < moments; i++)
            {
                float part = (i + .5f) / moments;
                // A clip of 2 seconds at part 1/12 plays at speed 1/6, and so stands at 1/6 second
                // when Seconds have passed.
                pictures.Add(node => ((Rig)node.Add(new Rig { Figure = name, Skin = skin })).Play(clip.Name, false)!.Speed = part * clip.Length / Seconds);
            }
        foreach (var other in figure.Skins.Order()) pictures.Add(node => node.Add(new Rig { Figure = name, Skin = other }));
        // Show divides by the number of columns and so needs at least one picture.
        if (pictures.Count == 0) pictures.Add(node => node.Add(new Rig { Figure = name }));
        return Show(figure.Box.Grow(figure.Box.Width * .15f), pictures);
    }

    /// <summary>Several at one moment.</summary>
    public static Box Figures(string[] names)
    {
        // The largest side of all the figures makes one frame for everybody, so their sizes can be
        // compared. A missing figure counts as 0.
        float size = names.Max(static name => Skeleton.Get(name) is { Box: var box } ? Math.Max(box.Width, box.Height) : 0);
        return Show(new Rect(-size / 2, -size / 10, size, size * 1.1f), [.. names.Select(static name => (Action<Node>)(node =>
            ((Rig)node.Add(new Rig { Figure = name, Skin = Skeleton.Get(name) is { } figure ? SkinOf(figure) : null })).Play("Move", true)))]);
    }

    /// <summary>Some have a body only in a skin.</summary>
    static string? SkinOf(Skeleton figure) => figure.Skins.Contains("Default") ? null : figure.Skins.Order().FirstOrDefault();

    public static Box Effect(string name)
    {
        if (Assets.Load<EffectSeries>("Game/Bullet/" + name) is not { Frames: var frames }) return Show(Unknown, [node => node.Add(new Effect { Series = name })]);
        var pictures = new List<Action<Node>>();
        for (int i = 0; i < frames.Count; i++)
        {
            float part = (i + .5f) / frames.Count;
            // The wanted moment sets the length of the whole series: the first of 4 frames has
            // part 1/8, so the series lasts 8 seconds and is in the middle of that frame after
            // one.
            pictures.Add(node => node.Add(new Effect { Series = name, Length = Seconds / part, Loops = true }));
        }
        return Show(new Rect(-frames[0].Pivot.X * frames[0].Size.X, -frames[0].Pivot.Y * frames[0].Size.Y, frames[0].Size.X, frames[0].Size.Y), pictures);
    }

    /// <param name="frame">What a picture shows, seen from its node.</param>
    static Box Show(Rect frame, List<Action<Node>> pictures)
    {
        var screen = UIResourceCreator.CreateUINode("Film").Node;
        screen.Add(new Image { Color = Preview.Ground });
        var strip = new Node("Strip", screen);
        var box = strip.Add<Box>().At(Align.Center);
        // Rows are rounded up: 14 pictures take 6 columns and 3 rows.
        int columns = Math.Min(pictures.Count, Columns), rows = (pictures.Count + columns - 1) / columns;
        box.Size = new(columns * frame.Width, rows * frame.Height);
        float scale = Math.Min(1, Math.Min((Screen.Width - 2 * Margin) / box.Width, (Screen.Height - 2 * Margin) / box.Height));
        strip.LocalScale = new(scale, scale, 1);
        for (int i = 0; i < pictures.Count; i++)
        {
            var node = new Node($"{i}", strip);
            // Moves the node so that the frame, not the node's origin, fills the cell. With the
            // frame of Unknown and six columns, picture 7 lies at x = 120 + 60 = 180 and y = -240.
            node.Add<Box>().At(Align.TopLeft, i % columns * frame.Width - frame.X, -(i / columns + 1) * frame.Height - frame.Y).Size = Vector2.Zero;
            pictures[i](node);
        }
        return box;
    }
}
