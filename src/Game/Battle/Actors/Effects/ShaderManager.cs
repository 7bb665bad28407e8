namespace Brimwold;

/// <summary>Flashes whoever is hit, and lets the dead fall.</summary>
public sealed class ShaderManager : MonoGlobalSingleton<ShaderManager>
{
    /// <summary>Seconds in which somebody flashes, falls, and lies until he is gone.</summary>
    const float FlashTime = .25f, FallTime = .67f, LieTime = .5f;

    static readonly Color Hurt = Color.Parse("#FF4B5E");

    readonly List<Change> _changes = [];

    /// <param name="strength">1 = nothing but the colour of the flash is left of him.</param>
    public void Add(FigureView? figure, EShaderChangeType type, float strength = 1)
    {
        if (!figure.Alive()) return;
        figure.FlashColor = type == EShaderChangeType.Red ? Hurt : Color.White;
        var flash = new Change(figure, 0, 0, null, strength);
        for (int i = 0; i < _changes.Count; i++)
            if (_changes[i].Figure == figure && _changes[i].Fallen == null)
            {
                _changes[i] = flash;
                return;
            }
        _changes.Add(flash);
    }

    /// <param name="first">Frames of the fall.</param>
    /// <param name="fallen">Called when nothing is left to see, unless the battle ends before.</param>
    public void Fall(SheetFigure figure, int first, int last, Action fallen) => _changes.Add(new(figure, first, last, fallen, 0));

    public void Clear()
    {
        foreach (var change in _changes)
            if (change.Figure.Alive()) change.Figure.Flash = 0;
        _changes.Clear();
    }

    protected override void Update()
    {
        for (int i = _changes.Count - 1; i >= 0; i--)
        {
            var change = _changes[i] with { Age = _changes[i].Age + Time.Delta };
            _changes[i] = change;
            if (change.Figure.Alive() && !Show(change)) continue;
            _changes.RemoveAt(i);
            change.Fallen?.Invoke();
        }
    }

    /// <returns>It is over.</returns>
    static bool Show(in Change change)
    {
        if (change.Fallen == null)
        {
            change.Figure.Flash = change.Strength * Math.Max(1 - change.Age / FlashTime, 0);
            return change.Age >= FlashTime;
        }
        float fall = Math.Min(change.Age / FallTime, 1);
        if (change.Figure is SheetFigure sheet) sheet.Frame = change.First + (int)(fall * (change.Last - change.First));
        change.Figure.Color = Color.White.WithAlpha(Math.Clamp((FallTime + LieTime - change.Age) / LieTime, 0, 1));
        return change.Age >= FallTime + LieTime;
    }

    /// <param name="Fallen">Null for a mere flash.</param>
    readonly record struct Change(FigureView Figure, int First, int Last, Action? Fallen, float Strength, float Age = 0);
}
