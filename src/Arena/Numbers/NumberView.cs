/*
 * Turns each Number entity into digits for the current frame, working place, size and opacity out
 * of its age alone. It changes no number: NumberSystem ages and deletes them, so the motion here
 * follows that clock.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Draws the numbers: plain ones small and white, critical ones in gold on a burst.</summary>
sealed class NumberView(EntityWorld world) : Drawable
{
    const float PlainSize = .85f, CriticalSize = 1.3f, Rise = .8f, FadeTime = .12f, BurstTime = .15f;

    static readonly Color Gold = Color.Parse("#FFE27A"), GoldFoot = Color.Parse("#FFA51F"), Foot = Color.Parse("#D6CCFF");

    /// <summary>Of the burst behind a critical number.</summary>
    static readonly Rect Burst = Rect.Around(default, new Vector2(240, 176) * (.75f / EffectSeries.WorldUnit));

    readonly Sprite? _bursts = Sprites.Get("digits/DamageBacks");
    readonly Query _numbers = world.All.With<Number>();

    protected override void Draw(Painter painter, in Place place)
    {
        // Ten characters hold the largest int, 2147483647.
        Span<char> digits = stackalloc char[10];
        foreach (var entity in _numbers)
        {
            ref readonly var number = ref world.Get<Number>(entity);
            number.Value.TryFormat(digits, out int length);
            // Age as a share of the lifetime, which is longer for critical numbers.
            float age = number.Age / number.Length, left = 1 - age;
            // Fast at first.
            var at = number.Place + Vector2.UnitY * Rise * (1 - left * left);
            // A critical number starts a quarter larger, at 1.625, and shrinks to 1.3 within .08
            // seconds.
            float size = number.Critical ? CriticalSize * (1 + .25f * Math.Max(1 - number.Age / .08f, 0)) : PlainSize;
            // Full strength until the last .12 seconds, then down to nothing in a straight line.
            float alpha = Math.Min((number.Length - number.Age) / FadeTime, 1);
            var there = new Place(Matrix3x2.CreateTranslation(at) * place.Matrix, place.Alpha * alpha);
            if (number.Critical && number.Age < BurstTime && _bursts != null) painter.Cell(_bursts, 3, 1, 0, Burst, there, new Paint());
            Digits.Draw(painter, digits[..length], size, there, number.Critical ? Gold : Color.White, number.Critical ? GoldFoot : Foot);
        }
    }
}
