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

    static float Out(Func<float, float> ease, float t) => 1 - ease(1 - t);
    static float InOut(Func<float, float> ease, float t) => t < .5f ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;
}
