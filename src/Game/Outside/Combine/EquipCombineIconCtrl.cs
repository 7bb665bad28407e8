using System.Numerics;

namespace Brimwold;

/// <summary>A light that runs once over a picture, from the lower left to the upper right.</summary>
public sealed class EquipCombineIconCtrl : Component
{
    static readonly Vector2 From = new(-100), To = new(100);

    public Box m_light = null!;
    public float m_flowMaxTime = .5f;

    public void Play()
    {
        Tweens.Kill(m_light);
        m_light.AnchoredPosition = From;
        m_light.MoveTo(To, m_flowMaxTime).Ease(Ease.Linear).Unscaled();
    }
}
