namespace Brimwold;

/// <summary>A module that is called every frame once it is initialised.</summary>
public interface IUpdate
{
    bool IsInited { get; }
    void OnUpdate(float deltaTime);
    void LateUpdate(float deltaTime);
    void FixedUpdate();
}
