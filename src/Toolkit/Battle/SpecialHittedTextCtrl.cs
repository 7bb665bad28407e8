using System.Numerics;

namespace Brimwold;

/// <summary>A word that bursts from a point of the battle, and is gone at once.</summary>
public sealed class SpecialHittedTextCtrl : Component
{
    const float Length = .4f, BurstSize = 5, ShrinkTime = .2f;

    /// <summary>How far beside the point it stands at most, and how far above.</summary>
    const float Beside = 70, Lowest = 30, Highest = 50;

    readonly SequencePool _motions = new();
    Vector3 _place;
    Vector2 _offset;
    float _start;

    public QevText Text_value = null!;

    public void Init(Vector3 worldPosition, string text, Color color, float fontSize)
    {
        (_place, _start, _offset) = (worldPosition, Time.Now, new(QevMath.Random(-Beside, Beside), QevMath.Random(Lowest, Highest)));
        (Text_value.Value, Text_value.Color, Text_value.Px) = (text, color, (int)fontSize);
        Node.LocalScale = new(BurstSize);
        _motions.Get().Append(Node.ScaleTo(1, ShrinkTime).Ease(Ease.Linear));
        Follow();
    }

    protected override void LateUpdate()
    {
        if (Time.Now - _start < Length) Follow();
        else Despawn();
    }

    void Follow()
    {
        var place = Utils.World2Screen(_place);
        Node.Box!.AnchoredPosition = new Vector2(place.X, place.Y) + _offset;
    }

    void Despawn()
    {
        _motions.Clear();
        GameResourcesMgr.Instance.Push(Node);
    }
}
