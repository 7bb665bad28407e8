using System.Numerics;

namespace Brimwold;

/// <summary>Draws the numbers over all heads, critical ones on a burst. Two digits are one picture: there are thousands of them.</summary>
sealed class NumberView : Drawable
{
    /// <summary>It rises so far in the first half of its life, and is as large as that only in the middle: at both ends it is smaller by a part.</summary>
    const float Rise = .8f, Smaller = .25f, FadePart = .35f, HeadHeight = 2;

    /// <summary>Only the hero is healed. He covers all numbers, so his own stand over his helmet.</summary>
    const float Helmet = 2.7f;

    /// <summary>The picture of the digits: two at a time from 00 to 99, then each alone, and the sign for thousands.</summary>
    const int Columns = 10, Rows = 12, Alone = 100, Thousands = 110;

    /// <summary>Columns of the other one: what is behind critical and very critical numbers, and a skull for who is killed at once.</summary>
    const int Bursts = 3;

    /// <summary>From here on only thousands are told, and no more than these.</summary>
    const int Long = 10_000, Longest = 999_999;

    /// <summary>From one digit to the next, in units of the world.</summary>
    const float Step = .34f;

    static readonly Rect Digits = Rect.Around(default, new Vector2(54, 36) * (Step / 20.6f)), Burst = Rect.Around(default, new Vector2(240, 176) * (.5f / EffectSeries.WorldUnit));

    readonly Sprite? _digits = Sprites.Get("digits/DamageDigits"), _bursts = Sprites.Get("digits/DamageBacks");

    protected override void Draw(Painter painter, in Place place)
    {
        if (_digits == null || _bursts == null) return;
        // The critical ones above all others.
        Draw(painter, place, critical: false);
        Draw(painter, place, critical: true);
    }

    void Draw(Painter painter, in Place place, bool critical)
    {
        foreach (ref readonly var number in FloatingTextManager.Instance.Numbers)
        {
            if (critical != number.Type >= FloatingTextType.DamageCrit) continue;
            float up = Math.Min(2 * number.Part, 1), scale = 1 - Smaller * Math.Abs(2 * number.Part - 1);
            var at = number.Place + Vector2.UnitY * (HeadHeight + (number.Type == FloatingTextType.Healing ? Helmet : 0) + Rise * up);
            var there = new Place(Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(at) * place.Matrix, place.Alpha * number.Clearness * Math.Min((1 - number.Part) / FadePart, 1));
            if (critical) painter.Cell(_bursts!, Bursts, 1, number.Type - FloatingTextType.DamageCrit, Burst, there, new Paint());
            if (number.Type != FloatingTextType.DamageSecKill) Write(painter, Math.Min(number.Value, Longest), there, new Paint(number.Color));
        }
    }

    /// <summary>From the right to the left.</summary>
    void Write(Painter painter, int value, in Place place, in Paint paint)
    {
        bool isLong = value >= Long;
        if (isLong) value /= 1000;
        int digits = value < 10 ? 1 : value < 100 ? 2 : value < 1000 ? 3 : 4;
        float right = (isLong ? digits + 1 : digits) * Step / 2;
        for (bool isSign = isLong; isSign || value > 0; isSign = false)
        {
            int cell = isSign ? Thousands : value < 10 ? Alone + value : value % 100;
            float width = cell < Alone ? 2 * Step : Step;
            painter.Cell(_digits!, Columns, Rows, cell, Digits with { X = Digits.X + right - width / 2 }, place, paint);
            right -= width;
            if (!isSign) value /= 100;
        }
    }
}
