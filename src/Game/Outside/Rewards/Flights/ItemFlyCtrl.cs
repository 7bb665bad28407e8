using System.Numerics;

namespace Brimwold;

/// <summary>Pops out near the start, stops for a moment, and dives into the counter, also while the game is paused.</summary>
public abstract class ItemFlyCtrl : ItemFlyBase
{
    const float PopTime = .4f, RestTime = .1f, FlyTime = .7f, PopScale = 1.3f;

    /// <summary>How far it pops to each side at most.</summary>
    const float PopWidth = Screen.Width * .25f;
    static float PopHeight => Screen.Height * .08f;

    Sequence? _flight;

    protected abstract int StartSound { get; }

    protected override void OnFlyStart()
    {
        Node.LocalPosition = Request.startPos;
        Node.LocalScale = Vector3.Zero;
        QevGame.Sound?.PlayUI(StartSound, 1);
        var pop = new Vector3(Rand.Float(-PopWidth, PopWidth), Rand.Float(-PopHeight, PopHeight), 0);
        _flight = Sequence.Of(Node).Unscaled()
            .Append(Node.MoveTo(Request.startPos + pop, PopTime).Ease(Ease.Linear)).Join(Node.ScaleTo(PopScale, PopTime))
            .Wait(RestTime)
            .Append(Node.MoveTo(Request.targetPos, FlyTime).Ease(Ease.QuartIn)).Join(Node.ScaleTo(1, FlyTime))
            .Call(Finish);
    }

    protected override void OnFlyEnd() => _flight?.Kill();
}
