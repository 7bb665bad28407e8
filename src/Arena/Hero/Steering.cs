using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Where the player wants to go: by the stick on the screen, or by keys.</summary>
sealed class Steering
{
    static readonly (Key Arrow, Key Letter, Vector2 Way)[] Keys =
    [
        (Key.Left, Key.A, -Vector2.UnitX), (Key.Right, Key.D, Vector2.UnitX), (Key.Down, Key.S, -Vector2.UnitY), (Key.Up, Key.W, Vector2.UnitY),
    ];

    /// <summary>Length 1, or zero while he lets go.</summary>
    public Vector2 Direction
    {
        get
        {
            var way = Stick;
            foreach (var (arrow, letter, direction) in Keys)
                if (Input.IsHeld(arrow) || Input.IsHeld(letter)) way += direction;
            return way.Normalized();
        }
    }

    /// <summary>Of the stick, from its middle.</summary>
    public Vector2 Stick { get; set; }
}
