namespace Brimwold;

/// <summary>One effect that is lent.</summary>
public abstract class FxBase : Component
{
    FxPool _pool = null!;
    float _left;
    bool _isEndless;

    /// <summary>What is drawn; null when there is nothing to see.</summary>
    protected Effect? Picture { get; private set; }

    /// <summary>The part that is scaled.</summary>
    protected Node Body { get; private set; } = null!;

    /// <summary>Somebody has it.</summary>
    public bool IsLent { get; private set; }

    internal void Prepare(FxPool pool)
    {
        _pool = pool;
        new Node(pool.Series?.Name ?? "Effect") { Active = false }.Add(this);
        Body = new("Fx", Node);
        if (pool.Series is not { } series) return;
        Picture = Body.Add(new Effect { Series = series.Name, Order = (int)(series.Drawn switch
        {
            "below" => BattleLayer.Below,
            "crowd" => BattleLayer.Crowd,
            _ => BattleLayer.Above,
        }) });
    }

    public void SetScale(float scale) => Body.LocalScale = new(scale);

    /// <param name="time">Seconds; below 0 until it is given back.</param>
    public void SetTime(float time) => (IsLent, _left, _isEndless) = (true, time, time < 0);

    /// <summary>Plays it once in so many seconds, and gives it back.</summary>
    public void Play(float seconds)
    {
        if (Picture != null)
        {
            Picture.Length = seconds;
            Picture.Play();
        }
        SetTime(seconds);
    }

    /// <summary>Gives it back. A second time does nothing.</summary>
    public void Recycle()
    {
        if (!IsLent) return;
        IsLent = false;
        _pool.Return(this);
    }

    protected override void Update()
    {
        if (IsLent && !_isEndless && (_left -= Time.Delta) <= 0) Recycle();
    }
}
