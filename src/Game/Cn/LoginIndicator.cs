namespace Brimwold;

/// <summary>Turns while the sign-in takes its time.</summary>
public sealed class LoginIndicator : Component
{
    const float TurnPerFrame = -3.5f;

    public Node indicator = null!;

    protected override void Update() => indicator.LocalTurn += TurnPerFrame;
}
