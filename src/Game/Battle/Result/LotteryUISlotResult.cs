using System.Numerics;

namespace Brimwold;

/// <summary>The prizes that the wheel has brought, one after the other, and then the button that takes them.</summary>
public sealed class LotteryUISlotResult : Component
{
    /// <summary>Of all that moves in the window: whoever skips it ends them all.</summary>
    public const string TweenId = "LotteryPanelTween";

    const float Darkness = .75f, DarkenTime = .5f, NextPrize = .2f, ButtonDelay = .5f, ButtonTime = .2f, ButtonSize = 1.2f;

    public Image BackgroundImage = null!;
    public List<LotteryUISlotResultItem> ResultItems = [];
    public ButtonCtrl ButtonClose = null!;

    public void Reset()
    {
        Node.Active = ButtonClose.Node.Active = false;
        UIAssistant.SetAlpha(BackgroundImage, 0);
        foreach (var item in ResultItems)
        {
            item.Reset();
            item.Node.Active = false;
        }
    }

    /// <param name="results">What was won, and where in the world its cell is. There may be more than places, or fewer.</param>
    public void ShowResult(List<(int Cell, int SkillId, Vector3 Position)> results)
    {
        Node.Active = true;
        var sequence = Sequence.Of().WithId(TweenId).Unscaled().Append(BackgroundImage.FadeTo(Darkness, DarkenTime));
        foreach (var (item, result) in ResultItems.Zip(results))
        {
            item.Node.Active = true;
            // It holds a prize of the last chest.
            item.Animator.Play("Enter");
            if (item != ResultItems[0]) sequence.Wait(NextPrize);
            sequence.Call(() => item.ShowSkill(result.SkillId, result.Position));
        }
        ButtonClose.Node.Active = true;
        ButtonClose.Node.LocalScale = default;
        sequence.Wait(ButtonDelay).Append(ButtonClose.Node.ScaleTo(ButtonSize, ButtonTime)).Append(ButtonClose.Node.ScaleTo(1, ButtonTime));
    }
}
