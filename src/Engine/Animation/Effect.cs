using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Plays a drawn series of pictures about its node, from the start whenever the node becomes active.</summary>
public sealed class Effect : MovingDrawable
{
    EffectSeries? _series;
    string? _loaded;
    float _time, _scale = 1;
    bool _leaves;

    /// <summary>Name of the series below art/fx/, or of a bullet.</summary>
    public string Series { get; set; } = "";

    /// <summary>Seconds of one round; 0 = as it was drawn.</summary>
    public float Length { get; set; }

    /// <summary>Null = as it was drawn.</summary>
    public bool? Loops { get; set; }

    /// <summary>In units of the node; null = as it was drawn. Sliced pictures keep their borders: lanes and walls of any length.</summary>
    public Vector2? Size { get; set; }

    /// <summary>Something is to be seen.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Nothing is to be seen any more, because it ran to its end or was stopped without clearing.</summary>
    public event Action? Ended;

    public void Play()
    {
        Load();
        _time = 0;
        _leaves = false;
        IsPlaying = _series != null;
    }

    /// <param name="clear">Vanishes at once; otherwise it runs to the end of its round.</param>
    public void Stop(bool clear = false)
    {
        if (clear) IsPlaying = false;
        else _leaves = true;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Play();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IsPlaying = false;
    }

    protected internal override float Reach => _series == null ? 0 : Size is { } own ? own.X + own.Y : (_series.Frames[0].Size.X + _series.Frames[0].Size.Y) * _scale;

    protected internal override void Draw(Painter painter, in Place place)
    {
        if (!IsPlaying || _series == null) return;
        var frames = _series.Frames;
        int now = Round > 0 ? (int)(_time / Round * frames.Count) : 0;
        var frame = frames[Math.Min(now, frames.Count - 1)];
        // In the units of the picture, so that borders keep their width.
        var size = Size / _scale ?? frame.Size;
        var corner = -frame.Pivot * size;
        painter.Sprite(frame, new Rect(corner.X, corner.Y, size.X, size.Y), new Place(Matrix3x2.CreateScale(_scale) * place.Matrix, place.Alpha), new Paint(Color));
    }

    protected override void Advance(float seconds)
    {
        if (!IsPlaying || Round <= 0) return;
        _time += seconds;
        if (_time < Round) return;
        if (!_leaves && (Loops ?? _series!.Loops)) { _time %= Round; return; }
        IsPlaying = false;
        Ended?.Invoke();
    }

    float Round => Length > 0 ? Length : _series?.Length ?? 0;

    void Load()
    {
        if (_loaded != Series)
        {
            _loaded = Series;
            _series = Assets.Load<EffectSeries>("Game/Bullet/" + Series);
            if (_series == null && Series != "") Log.Error($"{Node}: there is no effect \"{Series}\"");
        }
        // It may have moved from the battle into the interface, or back.
        _scale = InBattle ? _series?.WorldScale ?? 1 : 1;
    }
}
