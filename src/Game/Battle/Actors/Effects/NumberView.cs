using System.Numerics;

namespace Brimwold;

/// <summary>Draws the numbers over all heads, critical ones on a burst. Each digit is a picture: there are thousands of them.</summary>
sealed class NumberView : Drawable
{
    /// <summary>It rises so far in the first half of its life, and is as large as that only in the middle: at both ends it is smaller by a part.</summary>
    const float Rise = .8f, Smaller = .25f, FadePart = .35f, HeadHeight = 2;

    /// <summary>Only the hero is healed. He covers all numbers, so his own stand over his helmet.</summary>
    const float Helmet = 2.7f;

    /// <summary>Cells of the pictures: 0 to 9 and the sign for thousands; what is behind critical and very critical ones, and a skull for who is killed at once.</summary>
    const int Glyphs = 11, Thousands = 10, Bursts = 3;

    /// <summary>From here on only thousands are told, and no more than these.</summary>
    const int Long = 10_000, Longest = 999_999;

    /// <summary>In units of the world: a cell, and from one digit to the next.</summary>
    const float Height = .66f, Step = .34f;

    static readonly Rect Digit = Rect.Around(default, new Vector2(64, 80) * (Height / 80)), Burst = Rect.Around(default, new Vector2(240, 176) * (.5f / EffectSeries.WorldUnit));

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
            var there = new Place(Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(at) * place.Matrix, place.Alpha * Math.Min((1 - number.Part) / FadePart, 1));
            if (critical) painter.Cell(_bursts!, Bursts, 1, number.Type - FloatingTextType.DamageCrit, Burst, there, new Paint());
            if (number.Type != FloatingTextType.DamageSecKill) Write(painter, Math.Min(number.Value, Longest), there, new Paint(number.Color));
        }
    }

    /// <summary>From the right to the left.</summary>
    void Write(Painter painter, int value, in Place place, in Paint paint)
    {
        bool isLong = value >= Long;
        if (isLong) value /= 1000;
        int count = isLong ? 2 : 1;
        for (int rest = value; rest >= 10; rest /= 10) count++;
        var cell = Digit with { X = Digit.X + (count - 1) * Step / 2 };
        for (int i = 0; i < count; i++, cell = cell with { X = cell.X - Step })
        {
            bool isSign = isLong && i == 0;
            painter.Cell(_digits!, Glyphs, 1, isSign ? Thousands : value % 10, cell, place, paint);
            if (!isSign) value /= 10;
        }
    }
}
