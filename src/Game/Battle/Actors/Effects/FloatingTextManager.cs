using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold;

/// <summary>Numbers that rise where somebody is hit or healed, one for each time.</summary>
public sealed class FloatingTextManager : MonoGlobalSingleton<FloatingTextManager>
{
    /// <summary>Together in the air; what would come on top of them is not shown.</summary>
    const int Most = 1000;

    /// <summary>In seconds, and in units to each side.</summary>
    const float Length = .63f, Spread = 1;

    /// <summary>When more are in the air, one that would lie on another of at least its value is this clear only: together they hid the fight.</summary>
    const int Few = 50;
    const float Faint = .12f;

    /// <summary>From the middle of one to that of the next, side by side and one above the other.</summary>
    static readonly Vector2 Room = new(1.2f, .7f);

    static readonly Color HealColor = new(0, 1, 0);

    /// <summary>Not that of the fight, which would go another way with pictures than without.</summary>
    readonly Random _chance = new(1);

    readonly List<Number> _numbers = new(Most);

    /// <summary>From the weakest hit to the hardest: up to so many times an ordinary one.</summary>
    List<(int Rate, Color Color)>? _ranks;
    int _ordinary = 1;

    internal ReadOnlySpan<Number> Numbers => CollectionsMarshal.AsSpan(_numbers);

    /// <summary>What an ordinary hit does: the colours of all others are measured by it.</summary>
    public void SetDefaultDamageNumber(int value) => _ordinary = value;

    public void CreateFloatingText(Vector3 position, int value, FloatingTextType type)
    {
        if (type == FloatingTextType.Shield || value <= 0 || _numbers.Count >= Most) return;
        var aside = new Vector2(_chance.NextSingle(), _chance.NextSingle()) * 2 - Vector2.One;
        var color = type == FloatingTextType.Healing ? HealColor : GetDamageRankColor(value);
        var place = new Vector2(position.X, position.Z) + aside * Spread;
        _numbers.Add(new(place, value, type, color, type != FloatingTextType.Healing && _numbers.Count >= Few && IsTaken(place, value) ? Faint : 1));
    }

    public Color GetDamageRankColor(int damage)
    {
        _ranks ??= [.. CsvAssistant.GetColorDamageCsv().GetTable().Where(row => row.damageRate > 0).OrderBy(row => row.damageRate)
            .Select(row => (row.damageRate, Color.TryParse(row.colorNum, out var color) ? color : Color.White))];
        foreach (var (rate, color) in _ranks)
            if (damage <= (long)rate * _ordinary) return color;
        return _ranks.Count > 0 ? _ranks[^1].Color : Color.White;
    }

    public void Clear() => _numbers.Clear();

    protected override void Update()
    {
        foreach (ref var number in CollectionsMarshal.AsSpan(_numbers)) number = number with { Part = number.Part + Time.Delta / Length };
        _numbers.RemoveAll(static number => number.Part >= 1);
    }

    bool IsTaken(Vector2 place, int value)
    {
        foreach (ref readonly var other in Numbers)
        {
            var away = Vector2.Abs(other.Place - place);
            if (away.X < Room.X && away.Y < Room.Y && other.Value >= value && other.Clearness == 1 && other.Type != FloatingTextType.Healing) return true;
        }
        return false;
    }

    /// <param name="Part">Of its life that has passed.</param>
    internal readonly record struct Number(Vector2 Place, int Value, FloatingTextType Type, Color Color, float Clearness, float Part = 0);
}
