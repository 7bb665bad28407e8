using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>Steers the hero: by the stick on the screen, or by keys.</summary>
public sealed class JoystickCtrl : UIBase
{
    const string GuideTarget = "InGame_Joy";

    static readonly (Key Arrow, Key Letter, Vector3 Way)[] Keys =
    [
        (Key.Left, Key.A, -Vector3.UnitX), (Key.Right, Key.D, Vector3.UnitX), (Key.Down, Key.S, -Vector3.UnitZ), (Key.Up, Key.W, Vector3.UnitZ),
    ];

    public Joy Joy = null!;

    bool _byKeys;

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
        Vector3 way = default;
        foreach (var (arrow, letter, direction) in Keys)
            if (Input.IsHeld(arrow) || Input.IsHeld(letter)) way += direction;
        bool held = way != default;
        if (held || _byKeys) BattleManager.PlayerState?.SetMoveDirection(way.Normalized());
        _byKeys = held;
    }

    static void ApplyJoyDirection(JoyData data) => BattleManager.PlayerState?.SetMoveDirection(data.GetDirection3());
}
