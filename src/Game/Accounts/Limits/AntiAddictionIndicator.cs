namespace Brimwold;

/// <summary>Keeps the player from touching anything while the account service is asked about him.</summary>
public sealed class AntiAddictionIndicator : PopupObject
{
    const float TurnPerFrame = -1.5f;

    public Node indicator = null!;

    /// <summary>The player has to wait.</summary>
    public override bool OnBack() => true;

    protected override void Update() => indicator.LocalTurn += TurnPerFrame;
}
