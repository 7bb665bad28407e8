using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Clips cut the shapes themselves, so they never break a batch.</summary>
public sealed partial class Painter
{
    readonly Stack<Clip> _clips = [];
    // Borders of the clips that are turned; the others need only Min and Max.
    readonly List<Edge> _edges = [];
    Clip _clip;

    /// <summary>Cuts off what stands outside, until <see cref="PopClip"/>; clips narrow each other.</summary>
    public void PushClip(in Rect area, in Place place)
    {
        _clips.Push(_clip);
        var matrix = place.Matrix * _view;
        Vector2 a = Vector2.Transform(area.Min, matrix), c = Vector2.Transform(area.Max, matrix);
        Vector2 b = Vector2.Transform(new(area.Right, area.Y), matrix), d = Vector2.Transform(new(area.X, area.Top), matrix);
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        bool turned = MathF.Abs(b.Y - a.Y) > .01f && MathF.Abs(b.X - a.X) > .01f;
        if (turned)
        {
            _edges.Add(Edge.Through(a, b, c));
            _edges.Add(Edge.Through(b, c, d));
            _edges.Add(Edge.Through(c, d, a));
            _edges.Add(Edge.Through(d, a, b));
        }
        _clip = new Clip(Vector2.Max(min, _clip.Min), Vector2.Min(max, _clip.Max), _edges.Count, Open: false);
    }

    public void PopClip()
    {
        _clip = _clips.Pop();
        _edges.RemoveRange(_clip.Edges, _edges.Count - _clip.Edges);
    }

    /// <param name="Open">The border of the picture itself, where the card cuts.</param>
    readonly record struct Clip(Vector2 Min, Vector2 Max, int Edges, bool Open)
    {
        /// <summary>Cuts nothing.</summary>
        public static readonly Clip None = new(new(float.MinValue), new(float.MaxValue), 0, Open: true);

        public bool Misses(Vector2 min, Vector2 max) => max.X <= Min.X || min.X >= Max.X || max.Y <= Min.Y || min.Y >= Max.Y;
        public bool Holds(Vector2 min, Vector2 max) =>
            Open || Edges == 0 && min.X >= Min.X && min.Y >= Min.Y && max.X <= Max.X && max.Y <= Max.Y;

        public Edge Side(int i) => i switch
        {
            0 => new(Vector2.UnitX, Min.X), 1 => new(-Vector2.UnitX, -Max.X),
            2 => new(Vector2.UnitY, Min.Y), _ => new(-Vector2.UnitY, -Max.Y),
        };
    }
}
