namespace Brimwold;

/// <summary>A bull. He lowers his horns, gallops along his lane, and throws to both sides on the way.</summary>
public abstract class GallopingBoss : MonoEntityControllerSpineBase
{
    protected const int STATE_FOLLOW = 1;

    protected override int GetDefaultStateID() => STATE_FOLLOW;

    /// <param name="length">Of the lane.</param>
    /// <param name="onGallop">In each frame; ends it.</param>
    protected void CreateGallopStates(int aim, int gallop, float length, Action<float> onGallop)
    {
        CreateAimState(aim, gallop, length, GetAnimationTime("Attack1_1"), () => PlayAnimation("Attack1_1", false));
        CreateState(gallop, () =>
        {
            BeginRush();
            PlayAnimation("Attack1_2", true);
        }, onGallop);
    }
}
