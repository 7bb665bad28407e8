using Brimwold.UI;

namespace Brimwold;

/// <summary>A talent in the tree, with a sign when the player can learn it now.</summary>
public sealed class TalentItemCtrl : Component
{
    const string GuideTarget = "CanUpTalentItem";
    const float Pressed = .9f, SwingTime = 1, ShineTime = .5f, Shine = 1.3f;

    public ButtonCtrl ButtonTalent = null!;
    public RedNodeCtrl RedCtrl = null!;
    public TalentSkillIconCtrl SkillIcon = null!;

    /// <summary>Light behind a talent that has just been learned.</summary>
    public Node CardEffect = null!;

    [NotKept] public TalentItemData TalentData { get; private set; } = null!;

    public void SetData(TalentItemData talent, Action<TalentItemCtrl> onClick)
    {
        TalentData = talent;
        ButtonTalent.onClick = () => onClick(this);
        Tweens.Kill(this);
        CardEffect.Active = false;
        SkillIcon.Node.LocalScale = new(1);
        SkillIcon.Show(talent);
        RedCtrl.SetType(RedNodeType.eGreenUp);
        RedCtrl.Value = talent.GetBuyState() == TalentBuyState.eCanBuy ? 1 : 0;
        // Of both lines the guide explains the ordinary one.
        if (talent.IsNormalTalent() && talent.IsNext()) GuideManager.Instance.RegisterTarget(GuideTarget, ButtonTalent.Node);
    }

    /// <summary>It springs into its place and takes on its colours, while light flares up behind it.</summary>
    public void PlayUnlock()
    {
        var light = CardEffect.GetOrAdd<Group>();
        (light.Alpha, CardEffect.LocalScale, CardEffect.Active) = (1, new(Pressed), true);
        SkillIcon.Node.LocalScale = new(Pressed);
        Sequence.Of(this).Unscaled().Append(SkillIcon.Node.ScaleTo(1, SwingTime).Ease(Ease.ElasticOut))
            .Join(SkillIcon.Colour()).Join(CardEffect.ScaleTo(Shine, ShineTime)).Join(light.FadeTo(0, ShineTime).Ease(Ease.QuadIn))
            .Call(() => CardEffect.Active = false);
    }
}
