/*
 * Turns touch and keys into the hero's move direction. Update feeds the held keys into the stick,
 * and the stick's three events all end in ApplyJoyDirection, so finger and keys share one path.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>Steers the hero: by the stick on the screen, or by keys.</summary>
public sealed class JoystickCtrl : UIBase
{
    const string GuideTarget = "InGame_Joy";

    static readonly (Key Arrow, Key Letter, Vector2 Way)[] Keys =
    [
        (Key.Left, Key.A, -Vector2.UnitX), (Key.Right, Key.D, Vector2.UnitX), (Key.Down, Key.S, -Vector2.UnitY), (Key.Up, Key.W, Vector2.UnitY),
    ];

    public Joy Joy = null!;

    public override void OnShow()
    {
        Joy.On_JoyTouching += ApplyJoyDirection;
        Joy.On_JoyTouchEnd += ApplyJoyDirection;
        Joy.On_JoyTouchStart += ApplyJoyDirection;
        GuideManager.Instance.RegisterTarget(GuideTarget, Joy.Node);
    }

    public override void OnClose()
    {
        Joy.On_JoyTouching -= ApplyJoyDirection;
        Joy.On_JoyTouchEnd -= ApplyJoyDirection;
        Joy.On_JoyTouchStart -= ApplyJoyDirection;
        GuideManager.Instance.UnregisterTarget(GuideTarget);
    }

    protected override void Update()
    {
        Vector2 way = default;
        foreach (var (arrow, letter, direction) in Keys)
            if (Input.IsHeld(arrow) || Input.IsHeld(letter)) way += direction;
        // Push wants length 1 or zero: Right and Up together sum to (1, 1) and go in as about
        // (0.71, 0.71).
        Joy.Push(way.Normalized());
    }

    /// <summary>
    /// A release arrives with a zero direction and is passed on like any other.
    /// </summary>
    static void ApplyJoyDirection(JoyData data) => BattleManager.PlayerState?.SetMoveDirection(data.GetDirection3());
}
