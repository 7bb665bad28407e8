using System.Numerics;

namespace Brimwold.Engine;

/// <summary>Lets a pressed node shrink a little and spring back, whatever else scales it meanwhile.</summary>
sealed class PressFeel
{
    // Small things move by more of their size than large ones.
    const float Depth = 14, Least = .02f, Most = .08f;
    const float Stiffness = 900, Damping = 22;

    float _factor = 1, _speed;
    Vector3 _own, _set;

    public void Step(Node node, bool pressed)
    {
        if (!pressed && _factor == 1) return;
        float rest = pressed ? 1 - Math.Clamp(Depth / Math.Max(1, node.Box?.Width ?? 0), Least, Most) : 1;
        _speed += ((rest - _factor) * Stiffness - _speed * Damping) * Time.UnscaledDelta;
        _factor += _speed * Time.UnscaledDelta;
        if (!pressed && MathF.Abs(_factor - 1) < .001f && MathF.Abs(_speed) < .02f) (_factor, _speed) = (1, 0);
        Scale(node);
    }

    public void Rest(Node node)
    {
        if (_factor == 1) return;
        (_factor, _speed) = (1, 0);
        Scale(node);
    }

    void Scale(Node node)
    {
        // Another value than the last one from here: somebody else scales the node.
        if (node.LocalScale != _set) _own = node.LocalScale;
        node.LocalScale = _set = _own * _factor;
    }
}
