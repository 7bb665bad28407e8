namespace Brimwold.Engine;

/// <summary>
/// How the content of a scroll view moves on one axis. Its place is 0 where its start shows and <c>reach</c> where its end does;
/// beyond them it is pulled back.
/// </summary>
static class ScrollMotion
{
    // The speed left after a second, as a logarithm.
    const float Slowing = -2;
    const float Spring = 14;
    const float Resistance = .55f;
    const float Slowest = 10;

    /// <summary>Follows the finger exactly, but ever more unwillingly beyond the ends.</summary>
    public static float Drag(float place, float way, float reach, float view, bool elastic)
    {
        if (!elastic) return Within(place + way, reach);
        float over = Over(place, reach), pulled = place - over + Unstretch(over, view) + way;
        float end = Within(pulled, reach);
        return end + Stretch(pulled - end, view);
    }

    /// <summary>One step of its own motion.</summary>
    public static void Step(ref float place, ref float speed, float reach, float seconds, bool elastic)
    {
        float over = Over(place, reach);
        if (over != 0 && elastic)
        {
            // A spring that comes to rest as fast as it can without swinging.
            float end = place - over, pull = (speed + Spring * over) * seconds, fading = MathF.Exp(-Spring * seconds);
            speed = (speed - Spring * pull) * fading;
            over = (over + pull) * fading;
            bool rests = MathF.Abs(over) < .5f && MathF.Abs(speed) < Slowest * 2;
            place = rests ? end : end + over;
            if (rests) speed = 0;
            return;
        }
        if (over == 0 && speed == 0) return;
        float slower = speed * MathF.Exp(Slowing * seconds);
        place += (slower - speed) / Slowing;
        speed = MathF.Abs(slower) < Slowest ? 0 : slower;
        if (elastic || Over(place, reach) == 0) return;
        (place, speed) = (Within(place, reach), 0);
    }

    /// <summary>How far the place lies beyond the nearer end; 0 between the ends.</summary>
    public static float Over(float place, float reach) => place - Within(place, reach);

    static float Within(float place, float reach) => Math.Clamp(place, 0, reach);

    static float Stretch(float way, float view) => Math.Sign(way) * view * (1 - 1 / (MathF.Abs(way) * Resistance / view + 1));

    static float Unstretch(float over, float view)
    {
        float part = Math.Min(MathF.Abs(over) / view, .99f);
        return Math.Sign(over) * view / Resistance * (1 / (1 - part) - 1);
    }
}
