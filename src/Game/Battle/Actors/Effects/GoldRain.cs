using System.Numerics;

namespace Brimwold;

/// <summary>Coins that fall round the hero, hop, and fly to him.</summary>
sealed class GoldRain : Drawable
{
    const int Coins = 110;

    /// <summary>In seconds: between the first and the last, and what each one does.</summary>
    const float RainTime = 1.2f, FallTime = .55f, HopTime = .3f, LieTime = .2f, FlyTime = .4f;

    /// <summary>In units of the world: how far it reaches to the sides and up and down, from where the coins fall, and how wide one is.</summary>
    const float Beside = 11, Along = 14, Height = 22, Hop = 1.2f, Width = 2.4f;

    readonly Sprite? _coin = Sprites.Get("drops/Coin");
    readonly float _since = Time.Now;

    protected override void Draw(Painter painter, in Place place)
    {
        if (_coin == null || BattleManager.PlayerState is not { } hero) return;
        var home = new Vector2(hero.Position.X - Node.Position.X, hero.Position.Z - Node.Position.Z);
        for (int i = 0; i < Coins; i++)
        {
            float age = Time.Now - _since - RainTime * i / Coins;
            if (age <= 0) return;
            // Spread evenly, without a chance that the battle would miss.
            var at = new Vector2((i * .7549f % 1 * 2 - 1) * Beside, (i * .5698f % 1 * 2 - 1) * Along);
            float fall = Math.Min(age / FallTime, 1), hop = Math.Clamp((age - FallTime) / HopTime, 0, 1);
            at.Y += Height * (1 - fall * fall) + 4 * Hop * hop * (1 - hop);
            float flight = Math.Max(0, (age - FallTime - HopTime - LieTime) / FlyTime);
            if (flight >= 1) continue;
            at = Vector2.Lerp(at, home, flight * flight);
            painter.Sprite(_coin, Width / _coin.Size.X, place with { Matrix = Matrix3x2.CreateTranslation(at) * place.Matrix }, new Paint());
        }
    }
}
