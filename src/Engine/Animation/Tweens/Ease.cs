namespace Brimwold.Engine;

/// <summary>How a change is spread over its time: from 0 to 1, to a part of the change.</summary>
public static class Ease
{
    public static float Linear(float t) => t;
    public static float QuadIn(float t) => t * t;
    public static float QuadOut(float t) => Out(QuadIn, t);
    public static float QuadInOut(float t) => InOut(QuadIn, t);
    public static float QuartIn(float t) => t * t * t * t;
    public static float QuartOut(float t) => Out(QuartIn, t);
    public static float QuartInOut(float t) => InOut(QuartIn, t);
    public static float QuintIn(float t) => t * t * t * t * t;
    public static float QuintOut(float t) => Out(QuintIn, t);
    public static float QuintInOut(float t) => InOut(QuintIn, t);

    /// <summary>Goes back a tenth of the way before it starts.</summary>
    public static float BackIn(float t) => t * t * (2.70158f * t - 1.70158f);

    /// <summary>Shoots a tenth beyond its end and comes back.</summary>
    public static float BackOut(float t) => Out(BackIn, t);

    /// <summary>Swings about its end like a spring.</summary>
    public static float ElasticOut(float t) => t is <= 0 or >= 1 ? t : 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t / .3f - .25f) * MathF.Tau);

    static float Out(Func<float, float> ease, float t) => 1 - ease(1 - t);
    static float InOut(Func<float, float> ease, float t) => t < .5f ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;
}
