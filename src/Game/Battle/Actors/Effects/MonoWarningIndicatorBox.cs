using System.Numerics;

namespace Brimwold;

/// <summary>A lane on the ground that fills before something comes along it.</summary>
public sealed class MonoWarningIndicatorBox : FxBase
{
    const float FadeTime = .15f;

    Vector2 _from, _to;
    float _age, _length;
    bool _fades;

    /// <param name="startSize">Width and length; it lies ahead of its place.</param>
    public void PlayChargeAnimation(Vector2 startSize, Vector2 finishSize, float time, bool useFinishFade)
    {
        (_from, _to, _age, _length, _fades) = (startSize, finishSize, 0, time, useFinishFade);
        SetTime(time + (useFinishFade ? FadeTime : 0));
        Show();
    }

    /// <param name="direction">Where it points.</param>
    public void SetRotation(Vector3 direction)
    {
        if (direction != default) Node.GroundTurn = new Vector2(direction.X, direction.Z).Angle() - 90;
    }

    protected override void Update()
    {
        _age += Time.Delta;
        Show();
        base.Update();
    }

    void Show()
    {
        if (Picture == null || _length <= 0) return;
        var size = Vector2.Lerp(_from, _to, Math.Min(_age / _length, 1));
        Picture.Size = size;
        Body.LocalPosition = new(0, 0, size.Y / 2);
        Picture.Color = Color.White.WithAlpha(_fades ? Math.Clamp((_length + FadeTime - _age) / FadeTime, 0, 1) : 1);
    }
}
