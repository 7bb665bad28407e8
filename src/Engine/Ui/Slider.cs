using System.Numerics;

namespace Brimwold.Engine;

/// <summary>A knob on a rail.</summary>
public class Slider : Control, IPointerDrag
{
    Pointer? _pointer;
    // From the finger to the middle of the knob.
    float _grip;

    /// <summary>Grows with the value.</summary>
    public Image? Fill { get; set; }
    public Node? Knob { get; set; }

    public float Min { get; set; }
    public float Max { get; set; } = 1;

    public float Value
    {
        get;
        set
        {
            value = Math.Max(Min, Math.Min(value, Max));
            if (field == value) return;
            field = value;
            if (IsOn) Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Only when the value really changes, also by code.</summary>
    public event Action<float>? Changed;

    // The knob stands out at the ends.
    protected internal override Vector2 LeastSize => Vector2.Max(base.LeastSize, new((Node.Box?.Width ?? 0) + (Knob?.Box?.Width ?? 0), 0));

    float IPointerDrag.DragDistance => 0;

    public virtual void OnBeginDrag(Pointer pointer)
    {
        if (!Reacts) return;
        _pointer = pointer;
        // Who takes the knob at its edge does not push it; who taps the rail calls it.
        float off = Part * (Node.Box?.Width ?? 0) - Along(pointer);
        _grip = MathF.Abs(off) <= (Knob?.Box?.Width ?? 0) / 2 ? off : 0;
        OnDrag(pointer);
    }

    public virtual void OnDrag(Pointer pointer)
    {
        if (_pointer != pointer || Node.Box is not { Width: > 0 } box) return;
        Value = Min + (Along(pointer) + _grip) / box.Width * (Max - Min);
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        if (_pointer == pointer) _pointer = null;
    }

    protected override void OnDisable() => _pointer = null;

    protected override void Show()
    {
        if (Fill.Alive()) Fill.Amount = Part;
        if (Knob?.Box is not { } knob) return;
        knob.Anchor = knob.Anchor with { X = Part };
        knob.AnchoredPosition = knob.AnchoredPosition with { X = 0 };
    }

    /// <summary>How far along the rail the value lies, 0 to 1.</summary>
    float Part => Max > Min ? (Value - Min) / (Max - Min) : 0;

    /// <summary>Where the pointer is, from the left end of the rail.</summary>
    float Along(Pointer pointer) => Node.ToLocal(new(pointer.Position, 0)).X - (Node.Box?.Area.X ?? 0);
}
