using System.Numerics;

namespace Brimwold;

/// <summary>A yellow word over somebody in the battle, which drifts up and to a side.</summary>
public sealed class AttackersEffectCtrl : BattleWord
{
    /// <summary>It drifts for so many seconds; how far up, and at most to a side.</summary>
    const float DriftTime = .23f, Up = 112, Aside = 140;

    /// <summary>Over the head, on a screen of the design's height.</summary>
    const float Head = 23;

    float _aside;

    /// <summary>How much higher it stands in the course of its second; null for a word that stays at the feet.</summary>
    public Curve? curve_pos;
    public QevText Text_Value = null!;

    protected override float Length => 1;

    public void Init(Vector3 worldPosition, string text)
    {
        _aside = QevMath.Random(-Aside, Aside);
        (Text_Value.Value, Text_Value.Color) = (text, Color.Parse("#FFFF00"));
        Begin(worldPosition);
    }

    protected override Vector2 GetOffset(float age)
    {
        var drift = new Vector2(_aside, Up) * Math.Min(age / DriftTime, 1);
        return curve_pos == null ? drift : drift + Vector2.UnitY * (Head * WindowNavigator.HeightScale + curve_pos.At(age / Length));
    }
}
