namespace Brimwold.Engine;

/// <summary>A tick box.</summary>
public class Toggle : TouchArea
{
    /// <summary>Shown while it is on.</summary>
    public Node? Mark { get; set; }

    public bool Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed?.Invoke(value);
        }
    }

    /// <summary>Only when the value really changes, also by code.</summary>
    public event Action<bool>? Changed;
}
