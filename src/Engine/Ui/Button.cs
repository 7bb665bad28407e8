namespace Brimwold.Engine;

/// <summary>Something to tap. Its picture changes to the one with "_Pressed" or "_Disabled" behind the name, if there is one.</summary>
public class Button : TouchArea
{
    public bool Interactable { get; set; } = true;

    /// <summary>"small", "big" or "none"; the game plays it.</summary>
    public string Sound { get; set; } = "small";

    /// <summary>Does not move when pressed.</summary>
    public bool Still { get; set; }

    /// <summary>How far the children sink when pressed.</summary>
    public float Sink { get; set; }

    public event Action? Clicked;

    protected internal override float LeastSize => 96;

    public void Click() => Clicked?.Invoke();
}
