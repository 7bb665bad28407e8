using System.Numerics;

namespace Brimwold;

/// <summary>A bar that counts up to a maximum in whole steps.</summary>
public sealed class ProgressbarCtrl : Component
{
    public Image? FillImageSlicedFilled;
    public List<Image> FillImage = [];

    /// <summary>Moves between the places of two others as the bar fills.</summary>
    public Node? MaskSliderCoverRect, MaskSliderCoverStartRect, MaskSliderCoverEndRect;

    public int CurrentValue { get; set { field = value; UpdateSliderFill(); } }
    public int MaxValue { get; set { field = value; UpdateSliderFill(); } } = 1;

    /// <summary>0 to 1; full while there is no maximum.</summary>
    public float CurrentPercent
    {
        get => MaxValue < 1 ? 1 : Math.Clamp((float)CurrentValue / MaxValue, 0, 1);
        set => CurrentValue = (int)(MaxValue * value);
    }

    void UpdateSliderFill()
    {
        float percent = CurrentPercent;
        if (FillImageSlicedFilled.Alive()) FillImageSlicedFilled.Amount = percent;
        foreach (var image in FillImage)
            if (image.Alive()) image.Amount = percent;
        if (MaskSliderCoverRect.Alive() && MaskSliderCoverStartRect.Alive() && MaskSliderCoverEndRect.Alive())
            MaskSliderCoverRect.LocalPosition = Vector3.Lerp(MaskSliderCoverStartRect.LocalPosition, MaskSliderCoverEndRect.LocalPosition, percent);
    }
}
