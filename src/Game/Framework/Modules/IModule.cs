namespace Brimwold;

/// <summary>A manager that lives as long as the program.</summary>
public interface IModule
{
    /// <summary>The passes of initialisation that include the module, one bit each.</summary>
    int ModuleType { get; set; }

    bool IsInited { get; }
    void Awake();
    bool Init(int moduleType);
    void Reset(int moduleType);
    void Destroy();
    void Pause(bool pause);
    void Focus(bool focus);
}
