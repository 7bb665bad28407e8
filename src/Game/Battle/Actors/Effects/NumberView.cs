using System.Numerics;

namespace Brimwold;

/// <summary>Draws the numbers over all heads: plain ones small, critical ones on a burst.</summary>
sealed class NumberView : Drawable
{
    /// <summary>Of the letters, in units of the world, by type: a critical hit shouts.</summary>
    static readonly float[] Sizes = [0, 1.05f, .85f, 1.3f, 1.5f, 1.5f];

    const float Rise = .8f, FadePart = .35f, BurstTime = .15f, HeadHeight = 2;

    /// <summary>Only the hero is healed. He covers all numbers, so his own stand over his helmet.</summary>
    const float Helmet = 1.7f;

    /// <summary>Columns of the picture with the bursts: critical, very critical, and a skull for who is killed at once.</summary>
    const int Bursts = 3;

    /// <summary>From here on only thousands are told, and no more than these.</summary>
    const int Long = 10_000, Longest = 999_999;

    static readonly Rect Burst = Rect.Around(default, new Vector2(240, 176) * (.75f / EffectSeries.WorldUnit));

    readonly Sprite? _bursts = Sprites.Get("digits/DamageBacks");

    protected override void Draw(Painter painter, in Place place)
    {
        Span<char> digits = stackalloc char[12];
        foreach (ref readonly var number in FloatingTextManager.Instance.Numbers)
        {
            float age = number.Age / number.Length, left = 1 - age;
            // Fast at first.
            var at = number.Place + Vector2.UnitY * (HeadHeight + (number.Type == FloatingTextType.Healing ? Helmet : 0) + Rise * (1 - left * left));
            bool loud = number.Type >= FloatingTextType.DamageCrit, killed = number.Type == FloatingTextType.DamageSecKill;
            float size = Sizes[(int)number.Type] * (loud ? 1 + .25f * Math.Max(1 - number.Age / .08f, 0) : 1);
            var there = new Place(Matrix3x2.CreateTranslation(at) * place.Matrix, place.Alpha * Math.Min(left / FadePart, 1));
            if (loud && (killed || number.Age < BurstTime) && _bursts != null)
                painter.Cell(_bursts, Bursts, 1, number.Type - FloatingTextType.DamageCrit, Burst, there, new Paint());
            if (!killed) Digits.Draw(painter, Write(number.Value, digits), size, there, number.Color, Color.Lerp(number.Color, Color.Parse("#FFA51F"), loud ? .6f : .15f));
        }
    }

    static ReadOnlySpan<char> Write(int value, Span<char> into)
    {
        bool thousands = value >= Long;
        (thousands ? Math.Min(value, Longest) / 1000 : value).TryFormat(into, out int length);
        if (thousands) into[length++] = 'K';
        return into[..length];
    }
}
