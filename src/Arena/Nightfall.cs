using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>The dark round the hero: it opens when his shift begins, and closes when he falls asleep.</summary>
sealed class Nightfall : Component
{
    const float Open = 30, OpenTime = .8f, FallTime = 1, CloseTime = 1.2f;

    /// <summary>For a moment a last glimpse of him is left.</summary>
    const float Last = 3, LastTime = .7f;

    RoundMask _mask = null!;

    /// <summary>Closes about him, and tells when nothing is to be seen any more.</summary>
    public void Close(Action done)
    {
        _mask.Enabled = true;
        Sequence.Of(this).Wait(FallTime).Append(Turn(Last, CloseTime)).Wait(LastTime).Append(Turn(0, LastTime / 2)).Wait(LastTime / 2).Call(done);
    }

    protected override void Wake()
    {
        _mask = Node.Add(new RoundMask { Order = (int)Layer.Night, Color = Color.Parse("#0C0D30"), Radius = 0 });
        Sequence.Of(this).Append(Turn(Open, OpenTime)).Call(() => _mask.Enabled = false);
    }

    Tween Turn(float radius, float seconds) => Tween.Float(() => _mask.Radius, value => _mask.Radius = value, radius, seconds);
}
