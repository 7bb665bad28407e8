namespace Brimwold.UI;

/// <summary>A bar of which a part is filled.</summary>
public class TipsProgressCtrl : Component
{
    public Image? Fill;

    /// <summary>0 to 1.</summary>
    [NotKept]
    public float Value
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            if (Fill.Alive()) Fill.Amount = field;
        }
    }
}
