namespace Brimwold;

/// <summary>The sign of a daily mode, to tap on.</summary>
public sealed class DailyModeIconCtrl : Component
{
    public Animator Anim = null!;
    public Image Bg = null!;
    public ButtonCtrl Btn = null!;
    public List<Image> SwordPart = [];
    public Image? SwordCenter;

    int _index;
    Action<int>? _onClick;

    public void SetData(int index, Action<int> onClick) => (_index, _onClick) = (index, onClick);

    /// <param name="grey">1 for a mode that cannot be played.</param>
    public void SetMat(float grey)
    {
        foreach (var part in (Image?[])[Bg, .. SwordPart, SwordCenter])
            if (part != null) part.Grey = grey;
    }

    public void PlayEnterAnim() => Anim.Play("UIAni_dailyIcon");

    protected override void Wake() => Btn.onClick = () => _onClick?.Invoke(_index);
}
