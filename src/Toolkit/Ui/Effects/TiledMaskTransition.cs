namespace Brimwold;

/// <summary>Covers the screen with two sheets of tiles, one behind the other, and uncovers it. It goes on while the game is paused.</summary>
public sealed class TiledMaskTransition : Component
{
    const float Covered = .5f, Gone = 1;

    public TiledMaskTransitionImage ImageBg1 = null!, ImageBg2 = null!;

    public void ShowTransition()
    {
        Tweens.Kill(this);
        ImageBg1.Node.Active = ImageBg2.Node.Active = true;
        ImageBg1.Time = ImageBg2.Time = 0;
        Sequence.Of(this).Unscaled()
            .Append(To(ImageBg1, Covered, .3f).Ease(Ease.QuintIn))
            .Insert(.4f, To(ImageBg2, Covered, .4f));
    }

    public void HideTransition(float time)
    {
        Tweens.Kill(this);
        ImageBg1.Node.Active = false;
        ImageBg2.Node.Active = true;
        ImageBg2.Time = Covered;
        Sequence.Of(this).Unscaled().Append(To(ImageBg2, Gone, time).Ease(Ease.QuintIn));
    }

    static Tween To(TiledMaskTransitionImage image, float end, float seconds) => Tween.Float(() => image.Time, time => image.Time = time, end, seconds);
}
