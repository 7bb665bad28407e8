/*
 * Builds tweens that carry one property of an object from its present value to a given one. The
 * public extension methods pass a getter and a setter to the Change overload that fits the type of
 * the value, and that overload adds the matching Lerp; colours have no such overload, so ColorTo
 * constructs its tween itself. The lambdas are static and get their object as an argument, so they
 * capture nothing and calls create no closures.
 */
using System.Numerics;

namespace Brimwold.Engine;

/// <summary>The tweens that nodes and what they carry offer. All lead from the present value to the given one.</summary>
public static class TweenCalls
{
    /// <summary>Local position.</summary>
    public static Tween MoveTo(this Node node, Vector3 to, float seconds) =>
        Change(node, static n => n.LocalPosition, static (n, v) => n.LocalPosition = v, to, seconds);

    /// <summary>
    /// The setter takes up the present position each time and replaces X alone: at (1, 2, 3) the
    /// value 5 gives (5, 2, 3). So it can run beside MoveYTo on one node, while a MoveTo writes all
    /// three parts.
    /// </summary>
    public static Tween MoveXTo(this Node node, float to, float seconds) =>
        Change(node, static n => n.LocalPosition.X, static (n, v) => n.LocalPosition = n.LocalPosition with { X = v }, to, seconds);

    public static Tween MoveYTo(this Node node, float to, float seconds) =>
        Change(node, static n => n.LocalPosition.Y, static (n, v) => n.LocalPosition = n.LocalPosition with { Y = v }, to, seconds);

    public static Tween MoveInWorldTo(this Node node, Vector3 to, float seconds) =>
        Change(node, static n => n.Position, static (n, v) => n.Position = v, to, seconds);

    /// <summary>Anchored position.</summary>
    public static Tween MoveTo(this Box box, Vector2 to, float seconds) =>
        Change(box, static b => b.AnchoredPosition, static (b, v) => b.AnchoredPosition = v, to, seconds);

    /// <summary>
    /// Y is read anew at each write, so whatever else moves it meanwhile is kept.
    /// </summary>
    public static Tween MoveXTo(this Box box, float to, float seconds) =>
        Change(box, static b => b.AnchoredPosition.X, static (b, v) => b.AnchoredPosition = b.AnchoredPosition with { X = v }, to, seconds);

    public static Tween MoveYTo(this Box box, float to, float seconds) =>
        Change(box, static b => b.AnchoredPosition.Y, static (b, v) => b.AnchoredPosition = b.AnchoredPosition with { Y = v }, to, seconds);

    public static Tween SizeTo(this Box box, Vector2 to, float seconds) =>
        Change(box, static b => b.Size, static (b, v) => b.Size = v, to, seconds);

    /// <summary>
    /// One factor for all axes: 2 leads to (2, 2, 2), so a node at (1, 2, 1) loses its uneven
    /// proportions on the way.
    /// </summary>
    public static Tween ScaleTo(this Node node, float to, float seconds) => node.ScaleTo(new Vector3(to), seconds);

    public static Tween ScaleTo(this Node node, Vector3 to, float seconds) =>
        Change(node, static n => n.LocalScale, static (n, v) => n.LocalScale = v, to, seconds);

    /// <summary>Degrees to the left about z.</summary>
    public static Tween TurnTo(this Node node, float to, float seconds) =>
        Change(node, static n => n.LocalTurn, static (n, v) => n.LocalTurn = v, to, seconds);

    /// <summary>
    /// Alpha is part of the colour and is written too, so a FadeTo running on the same drawable
    /// competes with this.
    /// </summary>
    public static Tween ColorTo(this Drawable drawable, Color to, float seconds) =>
        new Tween<Drawable, Color>(drawable, static d => d.Color, static (d, v) => d.Color = v, to, seconds, Color.Lerp);

    /// <summary>Alpha alone; the colour stays.</summary>
    public static Tween FadeTo(this Drawable drawable, float to, float seconds) =>
        Change(drawable, static d => d.Color.A, static (d, v) => d.Color = d.Color.WithAlpha(v), to, seconds);

    public static Tween FadeTo(this Group group, float to, float seconds) =>
        Change(group, static g => g.Alpha, static (g, v) => g.Alpha = v, to, seconds);

    /// <summary>
    /// T must be a class because the setter has to change the object itself; a struct would arrive
    /// as a copy. Unlike Color.Lerp, float.Lerp does not clamp: from 0 to 10, an amount of 1.1
    /// gives 11.
    /// </summary>
    static Tween<T, float> Change<T>(T subject, Func<T, float> get, Action<T, float> set, float to, float seconds) where T : class =>
        new(subject, get, set, to, seconds, float.Lerp);

    static Tween<T, Vector2> Change<T>(T subject, Func<T, Vector2> get, Action<T, Vector2> set, Vector2 to, float seconds) where T : class =>
        new(subject, get, set, to, seconds, Vector2.Lerp);

    static Tween<T, Vector3> Change<T>(T subject, Func<T, Vector3> get, Action<T, Vector3> set, Vector3 to, float seconds) where T : class =>
        new(subject, get, set, to, seconds, Vector3.Lerp);
}
