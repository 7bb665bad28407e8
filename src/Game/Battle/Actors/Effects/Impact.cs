using System.Numerics;

namespace Brimwold;

/// <summary>Gives great moments their weight: the battle holds its breath or slows down, and the picture shakes. It counts frames and needs no chance, so each run of a seed has the same.</summary>
public sealed class Impact : MonoGlobalSingleton<Impact>
{
    /// <summary>Frames for which the battle stands still, for which its picture shakes, and until a hit or a shake is felt again.</summary>
    const int Breath = 3, ShakeTime = 18, Rest = 90;

    int _stop, _slow, _shake, _hitRest, _shakeRest;
    float _pace = 1, _strength;

    /// <summary>How far the picture is moved, in pixels of a window 540 wide.</summary>
    public Vector2 Offset { get; private set; }

    public void Stop()
    {
        _stop = Breath;
        Apply();
    }

    /// <summary>A hit that takes much. Only one in a while is felt.</summary>
    public void Hit()
    {
        if (_hitRest > 0) return;
        _hitRest = Rest;
        Stop();
    }

    /// <param name="pace">A part of the usual speed.</param>
    /// <param name="seconds">Of the player.</param>
    public void Slow(float pace, float seconds)
    {
        (_pace, _slow) = (pace, (int)(seconds / Time.Step));
        Apply();
    }

    /// <summary>Rarely, unless it is stronger than the last one.</summary>
    /// <param name="pixels">3 for a blast, 6 for the greatest.</param>
    public void Shake(float pixels)
    {
        if (_shakeRest > 0 && pixels <= _strength) return;
        (_strength, _shake, _shakeRest) = (pixels, ShakeTime, Rest);
    }

    public void Clear()
    {
        (_stop, _slow, _shake, _hitRest, _shakeRest, Offset) = (0, 0, 0, 0, 0, default);
        Apply();
    }

    protected override void Update()
    {
        if (Time.Scale == 0) return;
        if (_stop > 0) _stop--;
        else if (_slow > 0) _slow--;
        if (_shake > 0) _shake--;
        if (_hitRest > 0) _hitRest--;
        if (_shakeRest > 0) _shakeRest--;
        float left = (float)_shake / ShakeTime;
        Offset = new Vector2(MathF.Sin(_shake * 1.9f), MathF.Cos(_shake * 2.4f)) * (_strength * left * left);
        Apply();
    }

    void Apply() => Time.Pace = _stop > 0 ? 0 : _slow > 0 ? _pace : 1;
}
