using System.Numerics;

namespace Brimwold;

/// <summary>A prize that was won: its cell flies here from the wheel, then it is described.</summary>
public sealed class LotteryUISlotResultItem : Component
{
    const float FlyTime = .2f, LandTime = .2f;
    const int LandSound = 4;

    public Animator Animator = null!;
    public SkillItem SkillItem = null!;

    /// <summary>The copy that flies.</summary>
    public LotteryUISlotTrainItem SlotItem = null!;

    public void Reset() => SlotItem.Node.Active = false;

    /// <param name="from">The place of the cell in the world.</param>
    public void ShowSkill(int skillId, Vector3 from)
    {
        SkillItem.ShowSkill(skillId);
        Animator.Play("Enter");
        SlotItem.Node.Active = true;
        SlotItem.Reset();
        SlotItem.SetSkillId(skillId, 0);
        SlotItem.ResultItemFly();
        SlotItem.Node.Position = from;
        Sequence.Of().WithId(LotteryUISlotResult.TweenId).Unscaled()
            .Append(SlotItem.Node.MoveInWorldTo(Node.Position, FlyTime)).Wait(LandTime).Call(Land);
    }

    void Land()
    {
        SlotItem.Node.Active = false;
        QevGame.Sound?.PlayUI(LandSound, 1);
        Animator.Play("Show");
    }
}
