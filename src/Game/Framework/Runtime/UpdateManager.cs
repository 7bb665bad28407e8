namespace Brimwold;

/// <summary>
/// Calls the parts of the battle in every frame, whether it is paused or not: then the step is 0. Who registers twice is called
/// twice; changes count from the next call on.
/// </summary>
public sealed class UpdateManager : MonoGlobalSingleton<UpdateManager>
{
    public Action<float>? PreUpdateEvent, UpdateEvent, LateUpdateEvent;

    /// <summary>Gets the step that goes on while the game is paused.</summary>
    public Action<float>? IgnoreUpdateEvent;

    public Action<float>? FixedUpdateEvent;

    protected override void Update()
    {
        PreUpdateEvent?.Invoke(Time.Delta);
        UpdateEvent?.Invoke(Time.Delta);
        IgnoreUpdateEvent?.Invoke(Time.UnscaledDelta);
    }

    protected override void LateUpdate() => LateUpdateEvent?.Invoke(Time.Delta);
    protected override void FixedUpdate() => FixedUpdateEvent?.Invoke(Time.FixedDelta);
}
