namespace Brimwold.Engine;

/// <summary>The clocks of the frame. The scaled ones stand still while <see cref="Scale"/> is 0.</summary>
public static class Time
{
    /// <summary>Length of one update: the game always runs at 60 updates a second.</summary>
    public const float Step = 1 / 60f;

    /// <summary>Length of one fixed step, in scaled seconds.</summary>
    public const float FixedDelta = 0.02f;

    /// <summary>What sums of steps may lack of a moment that has come.</summary>
    internal const double Tolerance = 1e-6;

    static float _scale = 1, _pace = 1;

    public static float Delta { get; private set; }
    public static float UnscaledDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static float Now => (float)NowExact;
    public static double NowExact { get; private set; }

    /// <summary>Seconds since the start, whatever the scale.</summary>
    public static float UnscaledNow => (float)UnscaledNowExact;
    public static double UnscaledNowExact { get; private set; }

    /// <summary>Number of the current update, 1 for the first.</summary>
    public static int Frame { get; private set; }

    public static float Scale
    {
        get => _scale;
        set => _scale = float.IsFinite(value) ? Math.Clamp(value, 0, 100) : 1;
    }

    /// <summary>A factor of its own beside <see cref="Scale"/>: slow motion neither ends a pause nor is ended by one.</summary>
    public static float Pace
    {
        get => _pace;
        set => _pace = Math.Clamp(value, 0, 1);
    }

    /// <summary>Frames that are drawn a second, 60 or 30; updates do not follow it.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>The calendar. A scripted run puts a fixed one in its place.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    internal static double FixedDue { get; set; }

    internal static void Advance(float seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        Delta = seconds * _scale * _pace;
        UnscaledNowExact += UnscaledDelta;
        NowExact += Delta;
        FixedDue += Delta;
    }

    internal static void Reset()
    {
        Frame = 0;
        Delta = UnscaledDelta = 0;
        NowExact = UnscaledNowExact = FixedDue = 0;
        _scale = _pace = 1;
        TargetFrameRate = 60;
        Clock = TimeProvider.System;
    }
}
