namespace Brimwold;

/// <summary>Keeps a part of a window right above or below another one, also when the window moves to another place among the windows.</summary>
public sealed class UISortOrder : Component
{
    /// <summary>Something on the canvas that is followed; without it that is the nearest one above.</summary>
    public Drawable? target;

    /// <summary>Holds the effects that are kept there, if there is a target.</summary>
    public Node? particleParent;

    /// <summary>A part of the window with a canvas of its own.</summary>
    public Canvas? canvas;

    public int orderOffset;

    int _cur_order = -1;

    /// <summary>-1 when there is no canvas to follow.</summary>
    public int curOrder
    {
        get => _cur_order >= 0 ? _cur_order : _cur_order = Wanted ?? -1;
        set => _cur_order = value;
    }

    public void UpdateSortOrder()
    {
        if (target.Alive() && particleParent.Alive()) UIAssistant.SetUIParticleOrder(particleParent, curOrder);
        if (canvas.Alive()) UIAssistant.SetUIParticleOrder(canvas.Node, curOrder);
    }

    protected override void Start() => UpdateSortOrder();

    protected override void Update()
    {
        if (Wanted is not { } order || order == curOrder) return;
        _cur_order = order;
        UpdateSortOrder();
    }

    int? Wanted => (target.Alive() ? target.Node : Node.Parent)?.GetAbove<Canvas>()?.Order + orderOffset;
}
