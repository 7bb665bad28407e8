using System.Numerics;

namespace Brimwold;

/// <summary>A word that follows a point of the battle for a moment.</summary>
public abstract class BattleWord : Component
{
    Vector3 _place;
    float _start;

    /// <summary>In seconds.</summary>
    protected abstract float Length { get; }

    /// <summary>How far it stands from its point on the screen.</summary>
    protected abstract Vector2 GetOffset(float age);

    protected void Begin(Vector3 worldPosition)
    {
        (_place, _start) = (worldPosition, Time.Now);
        Follow();
    }

    protected override void LateUpdate()
    {
        if (Time.Now - _start < Length) Follow();
        else Despawn();
    }

    protected virtual void Despawn() => GameResourcesMgr.Instance.Push(Node);

    void Follow()
    {
        var place = Utils.World2Screen(_place);
        Node.Box!.AnchoredPosition = new Vector2(place.X, place.Y) + GetOffset(Time.Now - _start);
    }
}
