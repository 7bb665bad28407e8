namespace Brimwold.Engine;

/// <summary>
/// Stands in for a film: shows its figures one after the other, each with its own animation, stretched to its time. Each comes in softly
/// over the end of the one before it.
/// </summary>
public sealed class RigSequence : Component, IAnimated
{
    const float FadeTime = .3f;

    int _now = -1;

    public List<Rig> Rigs { get; set; } = [];

    /// <summary>When each begins, and when the last one ends; without them each lasts as long as its animation.</summary>
    public float[] Times { get; set; } = [];

    public bool IsPaused { get; set; }

    /// <summary>In seconds, since the start.</summary>
    public float Time { get; private set; }
    public float Length => End(Rigs.Count - 1);

    /// <summary>An event of the animation that is shown, by its name.</summary>
    public event Action<string>? Happened;
    public event Action? Ended;

    /// <summary>Starts afresh; it also does so whenever its node becomes active.</summary>
    public void Play()
    {
        Time = 0;
        IsPaused = false;
        Show(0);
        // The next picture must be there when its turn comes.
        foreach (var rig in Rigs) rig.Prepare();
    }

    protected override void OnEnable()
    {
        Animators.Add(this);
        Play();
    }

    protected override void OnDisable() => Animators.Remove(this);

    ref int IAnimated.Slot => ref _slot;
    int _slot = -1;

    void IAnimated.Advance()
    {
        FadeIn(Math.Min(_now, Rigs.Count - 1));
        if (_now >= Rigs.Count) return;
        Rigs[_now].Speed = IsPaused ? 0 : Speed(_now);
        if (IsPaused) return;
        Time += Engine.Time.UnscaledDelta;
        if (Time < End(_now)) return;
        if (_now + 1 < Rigs.Count) Show(_now + 1);
        else
        {
            // The last picture stays.
            _now = Rigs.Count;
            Ended?.Invoke();
        }
    }

    void Show(int index)
    {
        _now = index;
        for (int i = 0; i < Rigs.Count; i++)
        {
            var rig = Rigs[i];
            rig.Happened -= Tell;
            if (i == index) rig.Happened += Tell;
            rig.Color = Color.White.WithAlpha(i == index && i > 0 ? 0 : 1);
            bool isCovered = i == index - 1;
            rig.Speed = isCovered ? 0 : Speed(i);
            if (isCovered) continue;
            rig.Node.Active = false;
            rig.Node.Active = i == index;
        }
    }

    /// <summary>A pause does not hold this up: nobody wants to look at two pictures in one.</summary>
    void FadeIn(int index)
    {
        if (index <= 0 || Rigs[index].Color.A >= 1) return;
        Rigs[index].Color = Color.White.WithAlpha(Math.Min(Rigs[index].Color.A + Engine.Time.UnscaledDelta / FadeTime, 1));
        if (Rigs[index].Color.A >= 1) Rigs[index - 1].Node.Active = false;
    }

    void Tell(RigEntry entry, string name) => Happened?.Invoke(name);

    float Start(int index) => index < Times.Length ? Times[index] : End(index - 1);

    float End(int index) => index < 0 ? 0 : index + 1 < Times.Length ? Times[index + 1] : Start(index) + Own(index);

    float Own(int index) => Rigs[index].Length(Rigs[index].Animation ?? "");

    float Speed(int index) => End(index) > Start(index) ? Own(index) / (End(index) - Start(index)) : 1;
}
