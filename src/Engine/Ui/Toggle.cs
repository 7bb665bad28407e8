namespace Brimwold.Engine;

/// <summary>A tick box or a switch.</summary>
public class Toggle : Button
{
    /// <summary>The tick, shown while it is on.</summary>
    public Node? Mark { get; set; }

    /// <summary>The two pictures of a switch.</summary>
    public Node? On { get; set; }
    public Node? Off { get; set; }

    public bool Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            var group = Node?.Parent?.GetAbove<ToggleGroup>();
            if (value) group?.TurnOffOthers(this);
            if (IsOn) Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Only when the value really changes, also by code.</summary>
    public event Action<bool>? Changed;

    protected override void OnClick()
    {
        if (!Value || Node.Parent?.GetAbove<ToggleGroup>() == null) Value = !Value;
        base.OnClick();
    }

    protected override void Show()
    {
        base.Show();
        if (Mark.Alive()) Mark.Active = Value;
        if (On.Alive()) On.Active = Value;
        if (Off.Alive()) Off.Active = !Value;
    }
}

/// <summary>Of all toggles below at most one is on; a tap on that one changes nothing.</summary>
public sealed class ToggleGroup : Component
{
    internal void TurnOffOthers(Toggle chosen)
    {
        foreach (var toggle in Node.AllBelow<Toggle>(inactive: true))
            if (toggle != chosen) toggle.Value = false;
    }
}
