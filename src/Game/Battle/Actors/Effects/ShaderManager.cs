using System.Runtime.InteropServices;

namespace Brimwold;

/// <summary>Flashes whoever is hit, and lets the dead fall.</summary>
public sealed class ShaderManager : MonoGlobalSingleton<ShaderManager>
{
    /// <summary>Seconds in which somebody flashes, falls, and lies until he is gone.</summary>
    const float FlashTime = .25f, FallTime = .67f, LieTime = .5f;

    /// <summary>When more are hit at once, each flashes less, down to half: a white crowd has no outlines.</summary>
    const float Few = 5, LeastInCrowd = .5f;

    static readonly Color Hurt = Color.Parse("#FF4B5E");

    readonly Dictionary<FigureView, Flash> _flashes = [];
    readonly List<Fallen> _fallen = [];

    /// <param name="strength">1 = nothing but the colour of the flash is left of him.</param>
    public void Add(FigureView? figure, EShaderChangeType type, float strength = 1)
    {
        if (!figure.Alive()) return;
        figure.FlashColor = type == EShaderChangeType.Red ? Hurt : Color.White;
        _flashes[figure] = new(strength);
    }

    /// <param name="first">Frames of the fall.</param>
    /// <param name="gone">Called when nothing is left to see, unless the battle ends before.</param>
    public void Fall(SheetFigure figure, int first, int last, Action gone) => _fallen.Add(new(figure, first, last, gone));

    public void Clear()
    {
        foreach (var figure in _flashes.Keys)
            if (figure.Alive()) figure.Flash = 0;
        foreach (var fallen in _fallen)
            if (fallen.Figure.Alive()) fallen.Figure.Flash = 0;
        _flashes.Clear();
        _fallen.Clear();
    }

    protected override void Update()
    {
        float share = Math.Clamp(Few / _flashes.Count, LeastInCrowd, 1);
        foreach (var figure in _flashes.Keys)
        {
            ref var flash = ref CollectionsMarshal.GetValueRefOrNullRef(_flashes, figure);
            flash.Age += Time.Delta;
            if (figure.Alive()) figure.Flash = flash.Strength * share * Math.Max(1 - flash.Age / FlashTime, 0);
            if (!figure.Alive() || flash.Age >= FlashTime) _flashes.Remove(figure);
        }
        for (int i = _fallen.Count - 1; i >= 0; i--)
        {
            var fallen = _fallen[i] = _fallen[i] with { Age = _fallen[i].Age + Time.Delta };
            if (fallen.Figure.Alive()) Show(fallen);
            if (fallen.Figure.Alive() && fallen.Age < FallTime + LieTime) continue;
            _fallen.RemoveAt(i);
            fallen.Gone();
        }
    }

    static void Show(in Fallen fallen)
    {
        float fall = Math.Min(fallen.Age / FallTime, 1);
        fallen.Figure.Frame = fallen.First + (int)(fall * (fallen.Last - fallen.First));
        fallen.Figure.Color = Color.White.WithAlpha(Math.Clamp((FallTime + LieTime - fallen.Age) / LieTime, 0, 1));
    }

    record struct Flash(float Strength)
    {
        public float Age;
    }

    readonly record struct Fallen(SheetFigure Figure, int First, int Last, Action Gone, float Age = 0);
}
