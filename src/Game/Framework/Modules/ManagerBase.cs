namespace Brimwold;

/// <summary>
/// A module that does nothing yet. Who overrides <see cref="Init"/> calls the base as well: only an initialised module is
/// called every frame, paused and reset.
/// </summary>
public abstract class ManagerBase : IModule
{
    public virtual int ModuleType { get; set; }
    public virtual bool IsInited { get; protected set; }

    public virtual void Awake() { }
    public virtual bool Init(int moduleType) => IsInited = true;
    public virtual void Reset(int moduleType) => IsInited = false;
    public virtual void Destroy() => Reset(-1);
    public virtual void Pause(bool pause) { }
    public virtual void Focus(bool focus) { }

    // Reached only in modules that are also an IUpdate.
    public virtual void OnUpdate(float deltaTime) { }
    public virtual void LateUpdate(float deltaTime) { }
    public virtual void FixedUpdate() { }
}
