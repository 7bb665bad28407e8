namespace Brimwold;

/// <summary>Keeps the player from touching anything during the sign-in. When that takes its time, something turns.</summary>
public sealed class LoginIndicator : PopupObject
{
    const float TurnPerFrame = -3.5f, Patience = .4f, FadeTime = .2f;

    public Node indicator = null!;

    /// <summary>The player has to wait.</summary>
    public override bool OnBack() => true;

    protected override void OnEnable()
    {
        var group = Node.GetOrAdd<Group>();
        group.Alpha = 0;
        Sequence.Of(this).Unscaled().Wait(Patience).Append(group.FadeTo(1, FadeTime));
    }

    protected override void OnDisable() => Tweens.Kill(this);

    protected override void Update() => indicator.LocalTurn += TurnPerFrame;
}
