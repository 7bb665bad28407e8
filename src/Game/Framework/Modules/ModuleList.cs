/*
 * Keeps modules in the order in which they were added and passes each call of their life on to
 * them through ForEach. AddModule also puts a module that is an IUpdate into _updates, and the
 * calls of each frame go through that list alone. Reset and Destroy run backward, so what was
 * added last ends first; the other calls run forward. Awake and Destroy reach modules whether or
 * not they are initialised.
 */
namespace Brimwold;

/// <summary>Calls its modules one after the other. One that throws is logged, and the others still have their turn.</summary>
public sealed class ModuleList : IModule, IUpdate
{
    readonly List<IModule> _modules = [];
    readonly List<IUpdate> _updates = [];
    bool _isIterating;

    public int ModuleType { get; set; }
    public bool IsInited { get; private set; }

    /// <summary>False for null, and while the list is being called.</summary>
    public bool AddModule(IModule? module, int moduleType)
    {
        if (module == null || _isIterating) return false;
        // A module that is already here keeps its first ModuleType, and the answer is still true.
        if (_modules.Contains(module)) return true;
        module.ModuleType = moduleType;
        _modules.Add(module);
        if (module is IUpdate update) _updates.Add(update);
        return true;
    }

    public void Awake() => ForEach(_modules, 0, static (m, _) => m.Awake());

    /// <summary>Initialises the modules of these passes that are not yet; true when none of them failed.</summary>
    public bool Init(int moduleType)
    {
        IsInited = true;
        ForEach(_modules, (List: this, Type: moduleType), static (m, pass) =>
        {
            // One shared bit is enough: ModuleType 6 takes part in pass 2, as 6 & 2 is 2, but not
            // in pass 1, as 6 & 1 is 0. A false from one module does not stop those after it.
            if ((m.ModuleType & pass.Type) != 0 && !m.IsInited && !m.Init(pass.Type)) pass.List.IsInited = false;
        });
        return IsInited;
    }

    public void Reset(int moduleType) => ForEach(_modules, moduleType, static (m, type) =>
    {
        if ((m.ModuleType & type) != 0 && m.IsInited) m.Reset(type);
    }, backward: true);

    public void Destroy() => ForEach(_modules, 0, static (m, _) => m.Destroy(), backward: true);
    public void Pause(bool pause) => ForEach(_modules, pause, static (m, p) => { if (m.IsInited) m.Pause(p); });
    public void Focus(bool focus) => ForEach(_modules, focus, static (m, f) => { if (m.IsInited) m.Focus(f); });
    public void OnUpdate(float deltaTime) => ForEach(_updates, deltaTime, static (u, delta) => { if (u.IsInited) u.OnUpdate(delta); });
    public void LateUpdate(float deltaTime) => ForEach(_updates, deltaTime, static (u, delta) => { if (u.IsInited) u.LateUpdate(delta); });
    public void FixedUpdate() => ForEach(_updates, 0, static (u, _) => { if (u.IsInited) u.FixedUpdate(); });

    void ForEach<TModule, TArgument>(List<TModule> list, TArgument argument, Action<TModule, TArgument> call, bool backward = false)
    {
        _isIterating = true;
        // Backward, ^(i + 1) counts from the end: with three modules, i = 0, 1, 2 reaches index 2,
        // 1, 0. The try sits inside the loop, so an exception ends one call and not the round.
        for (int i = 0; i < list.Count; i++)
            try { call(list[backward ? ^(i + 1) : i], argument); }
            catch (Exception e) { Log.Exception(e); }
        _isIterating = false;
    }
}
