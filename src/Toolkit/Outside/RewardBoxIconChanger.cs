namespace Brimwold;

/// <summary>The picture of a chest, closed or open.</summary>
public sealed class RewardBoxIconChanger : Component
{
    public Image? BoxIcon;

    Sprite? _normalSp, _openedSp;

    public void SetSprite(Sprite? normal, Sprite? opened) => (_normalSp, _openedSp) = (normal, opened);

    public void SetSpriteOpen(bool open)
    {
        if (BoxIcon.Alive()) BoxIcon.Sprite = open ? _openedSp : _normalSp;
    }
}
