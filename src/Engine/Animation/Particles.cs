using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Many copies of a small picture that fly off and fade. Lengths are in units of the node, turns in degrees to the left.</summary>
public sealed partial class Particles : MovingDrawable
{
    /// <summary>A picture, or a series whose frames each particle runs through.</summary>
    public string Picture { get; set; } = "";

    /// <summary>How many begin in a second, and how many at once at the start.</summary>
    public float Rate { get; set; } = 10;
    public int Burst { get; set; }

    /// <summary>Seconds in which particles begin; 0 = until stopped.</summary>
    public float Duration { get; set; }

    /// <summary>Of one particle, in seconds.</summary>
    public float Lifetime { get; set; } = 1;

    /// <summary>Width at the start, and how many times that at the end.</summary>
    public float Size { get; set; } = 32;
    public float Growth { get; set; } = 1;

    public float Speed { get; set; } = 100;
    public float Direction { get; set; } = 90;
    public float Spread { get; set; } = 30;

    /// <summary>Added to the speed each second.</summary>
    public Vector2 Pull { get; set; }

    /// <summary>Degrees a second, in both directions.</summary>
    public float Spin { get; set; }

    /// <summary>They begin anywhere in a rectangle of this size.</summary>
    public Vector2 Area { get; set; }

    /// <summary>By which share lifetime, size and speed differ.</summary>
    public float Variety { get; set; } = .3f;

    /// <summary>Once begun they stay where they are in the world when the node moves on.</summary>
    public bool InWorld { get; set; }

    /// <summary>Begins as if it had been running already.</summary>
    public bool Prewarm { get; set; }

    /// <summary>New ones still begin.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>How many fly now.</summary>
    public int Count { get; private set; }

    /// <summary>Also happens whenever the node becomes active.</summary>
    public void Play()
    {
        IsPlaying = true;
        _played = _due = 0;
        Load();
        for (int i = 0; i < Burst; i++) Begin();
        for (int i = 0; Prewarm && i < 30; i++) Run(Lifetime / 30);
    }

    /// <param name="clear">Those that fly vanish at once.</param>
    public void Stop(bool clear = false)
    {
        IsPlaying = false;
        if (clear) Count = 0;
    }
}
