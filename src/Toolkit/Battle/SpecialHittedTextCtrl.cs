using System.Numerics;

namespace Brimwold;

/// <summary>A word that bursts from a point of the battle, and is gone at once.</summary>
public sealed class SpecialHittedTextCtrl : BattleWord
{
    const float BurstSize = 5, ShrinkTime = .2f;

    /// <summary>How far beside the point it stands at most, and how far above.</summary>
    const float Beside = 70, Lowest = 30, Highest = 50;

    readonly SequencePool _motions = new();
    Vector2 _offset;

    public QevText Text_value = null!;

    protected override float Length => .4f;

    public void Init(Vector3 worldPosition, string text, Color color, float fontSize)
    {
        _offset = new(QevMath.Random(-Beside, Beside), QevMath.Random(Lowest, Highest));
        (Text_value.Value, Text_value.Color, Text_value.Px) = (text, color, (int)fontSize);
        Node.LocalScale = new(BurstSize);
        _motions.Get().Append(Node.ScaleTo(1, ShrinkTime).Ease(Ease.Linear));
        Begin(worldPosition);
    }

    protected override Vector2 GetOffset(float age) => _offset;

    protected override void Despawn()
    {
        _motions.Clear();
        base.Despawn();
    }
}
