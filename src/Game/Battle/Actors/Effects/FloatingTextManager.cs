using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimwold;

/// <summary>Numbers that rise where somebody is hit or healed. They tell of the fight, they are not the fight: there are never many.</summary>
public sealed class FloatingTextManager : MonoGlobalSingleton<FloatingTextManager>
{
    /// <summary>Plain ones in sight, and all together; of more, the farthest from the hero are left out.</summary>
    const int MostPlain = 14, Most = 40;

    /// <summary>What hits the same monster so soon is added to the number that is there.</summary>
    const float SamePause = .3f;

    /// <summary>What else follows so soon and so near is added, too.</summary>
    const float JoinTime = .12f, JoinDistance = 1;

    const float PlainTime = .45f, LoudTime = .63f, Spread = .5f;

    static readonly Color HealColor = Color.Parse("#59E04A");

    /// <summary>Not that of the fight, which would go another way with pictures than without.</summary>
    readonly Random _chance = new(1);

    readonly List<Number> _numbers = [];

    /// <summary>From the weakest hit to the hardest: up to so many times an ordinary one.</summary>
    List<(int Rate, Color Color)>? _ranks;
    int _ordinary = 1;

    internal ReadOnlySpan<Number> Numbers => CollectionsMarshal.AsSpan(_numbers);

    /// <summary>What an ordinary hit does: the colours of all others are measured by it.</summary>
    public void SetDefaultDamageNumber(int value) => _ordinary = value;

    /// <param name="monster">Its index; 0 for the hero.</param>
    public void CreateFloatingText(Vector3 position, int value, FloatingTextType type, int monster = 0)
    {
        if (type == FloatingTextType.Shield || value <= 0 || App.Headless) return;
        var place = new Vector2(position.X, position.Z);
        bool plain = type == FloatingTextType.DamageNormal;
        if (Join(place, value, type, monster) || _numbers.Count >= Most || plain && !HasRoom(place)) return;
        var at = place + new Vector2(_chance.NextSingle() * 2 - 1, _chance.NextSingle()) * Spread;
        _numbers.Add(new(monster, place, at, value, type, type == FloatingTextType.Healing ? HealColor : GetDamageRankColor(value)));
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
        for (int i = _numbers.Count - 1; i >= 0; i--)
        {
            var number = _numbers[i] with { Age = _numbers[i].Age + Time.Delta };
            if (number.Age < number.Length) _numbers[i] = number;
            else _numbers.RemoveAt(i);
        }
    }

    bool Join(Vector2 place, int value, FloatingTextType type, int monster)
    {
        foreach (ref var number in CollectionsMarshal.AsSpan(_numbers))
        {
            bool isSame = monster != 0 && number.Monster == monster && number.Age < SamePause;
            bool isNear = (number.Type, type) == (FloatingTextType.DamageNormal, FloatingTextType.DamageNormal) && number.Age <= JoinTime
                && Vector2.DistanceSquared(number.Source, place) <= JoinDistance * JoinDistance;
            if (!isSame && !isNear) continue;
            int sum = (int)Math.Min((long)number.Value + value, int.MaxValue);
            number = number with { Value = sum, Color = GetDamageRankColor(sum) };
            // A critical hit is to be seen as one.
            if (type > number.Type) number = number with { Type = type, Age = 0 };
            return true;
        }
        return false;
    }

    bool HasRoom(Vector2 place)
    {
        int plain = 0, farthest = -1;
        var hero = BattleManager.PlayerState?.Position ?? default;
        float most = Vector2.DistanceSquared(place, new(hero.X, hero.Z));
        for (int i = 0; i < _numbers.Count; i++)
        {
            if (_numbers[i].Type != FloatingTextType.DamageNormal) continue;
            plain++;
            float distance = Vector2.DistanceSquared(_numbers[i].Source, new(hero.X, hero.Z));
            if (distance > most) (farthest, most) = (i, distance);
        }
        if (plain < MostPlain) return true;
        if (farthest < 0) return false;
        _numbers.RemoveAt(farthest);
        return true;
    }

    /// <param name="Monster">Who was hit; 0 for the hero.</param>
    /// <param name="Source">Where it happened; the number stands a little aside.</param>
    internal readonly record struct Number(int Monster, Vector2 Source, Vector2 Place, int Value, FloatingTextType Type, Color Color, float Age = 0)
    {
        public float Length => Type == FloatingTextType.DamageNormal ? PlainTime : LoudTime;
    }
}
