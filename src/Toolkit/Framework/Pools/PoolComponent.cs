namespace Brimwold;

/// <summary>Tells a pool that its node is destroyed.</summary>
public sealed class PoolComponent : Component
{
    Action? _destroyFoo;

    public void Initialize(Action? destroyFoo) => _destroyFoo = destroyFoo;

    protected override void OnDestroy() => _destroyFoo?.Invoke();
}
