using System.Numerics;

namespace Brimwold;

/// <summary>Lets a grid of equal tiles drift up and to the right. After the way of one tile it looks as it did at first, and begins again.</summary>
public sealed class MainShopImageLogoCtrl : Component
{
    const float Speed = 15;

    Vector2 _start;
    float _way;

    protected override void Wake() => _start = Node.Box!.AnchoredPosition;

    protected override void Update()
    {
        _way = (_way + Speed * Time.UnscaledDelta) % Get<Grid>()!.Cell.X;
        Node.Box!.AnchoredPosition = _start + new Vector2(_way);
    }
}
