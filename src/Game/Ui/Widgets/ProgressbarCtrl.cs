namespace Brimwold;

/// <summary>A bar that counts up to a maximum in whole steps.</summary>
public sealed partial class ProgressbarCtrl : Component
{
    public Image? FillImageSlicedFilled;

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
        if (FillImageSlicedFilled.Alive()) FillImageSlicedFilled.Amount = CurrentPercent;
    }
}
