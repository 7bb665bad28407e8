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
        _numbers.Add(new(new Vector2(position.X, position.Z) + aside * Spread, value, type, color));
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

    /// <param name="Part">Of its life that has passed.</param>
    internal readonly record struct Number(Vector2 Place, int Value, FloatingTextType Type, Color Color, float Part = 0);
}
