using System.Numerics;

namespace Brimwold;

/// <summary>A lane on the ground that fills before something comes along it.</summary>
public sealed class MonoWarningIndicatorBox : MonoWarningIndicator
{
    /// <summary>Seconds in which it turns red, and in which it fades then.</summary>
    const float FlashTime = .1f, FadeTime = .2f;

    static readonly Color Flash = Color.Parse("#FF3030");

    Vector2 _from, _to;
    float _age, _length;
    bool _fades;

    /// <param name="startSize">Width and length; it lies ahead of its place.</param>
    /// <param name="time">Seconds until it is full, or with a flash until it is gone.</param>
    /// <param name="useFinishFade">It flashes and goes by itself; otherwise it stays until it is given back.</param>
    public void PlayChargeAnimation(Vector2 startSize, Vector2 finishSize, float time, bool useFinishFade)
    {
        (_from, _to, _age, _fades) = (startSize, finishSize, 0, useFinishFade);
        _length = useFinishFade ? time - FlashTime - FadeTime : time;
        if (useFinishFade) SetTime(time);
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
        var size = Vector2.Lerp(_from, _to, _age < _length ? _age / _length : 1);
        Body.LocalPosition = new(0, 0, size.Y / 2);
        float over = _fades ? Math.Max(_age - _length, 0) : 0;
        Paint(Color.Lerp(Color.White, Flash, Math.Min(over / FlashTime, 1)).WithAlpha(1 - Math.Clamp((over - FlashTime) / FadeTime, 0, 1)), size);
    }
}
