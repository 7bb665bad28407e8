using System.Numerics;

namespace Brimwold;

/// <summary>Lets the hero and the bosses be seen who stand behind its box: it becomes faint as long as they do.</summary>
public sealed class StepsAside : Component
{
    const float Faint = .35f, Speed = 4, HeroSize = 1.7f;

    Group _group = null!;

    protected override void Wake() => _group = Node.Get<Group>() ?? Node.Add<Group>();

    /// <summary>It comes softly.</summary>
    protected override void OnEnable() => _group.Alpha = 0;

    protected override void LateUpdate() => _group.Alpha = Maths.Towards(_group.Alpha, HidesSomebody() ? Faint : 1, Speed * Time.UnscaledDelta);

    bool HidesSomebody()
    {
        if (Camera.Current is not { } camera || Node.Box is not { } box) return false;
        Span<Vector3> corners = stackalloc Vector3[4];
        box.WorldCorners(corners);
        var low = camera.ToWorld(new(corners[0].X, corners[0].Y));
        var high = camera.ToWorld(new(corners[2].X, corners[2].Y));
        var part = Rect.Between(new(low.X, low.Z), new(high.X, high.Z));
        return BattleManager.BossFight.IsSeenIn(part) || GoManager.PlayerData is { } hero && part.Grow(HeroSize).Contains(hero.Root.Ground + new Vector2(0, HeroSize));
    }
}
