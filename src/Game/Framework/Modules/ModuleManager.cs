/*
 * Passes the life cycle of the game on to one ModuleList, which Awake fills with the singleton
 * managers and then wakes. Each manager is added with a module type, 1 or 2; Init and Reset hand
 * such a type to the list, while the other calls carry none. Awake has to run first, because the
 * list holds no modules until then.
 */
namespace Brimwold;

/// <summary>Wakes, initialises, steps and ends the modules of the game, in one fixed order.</summary>
public sealed class ModuleManager : SingleClass<ModuleManager>, IUpdate
{
    readonly ModuleList moduleList = new();

    public override void Awake()
    {
        // Fills the list before waking it, or the list's Awake would find nothing to wake.
        RegisterModules();
        moduleList.Awake();
    }

    public override bool Init(int moduleType) => moduleList.Init(moduleType);
    public override void Reset(int moduleType) => moduleList.Reset(moduleType);
    public override void Destroy() => moduleList.Destroy();
    public override void Pause(bool pause) => moduleList.Pause(pause);
    public override void Focus(bool focus) => moduleList.Focus(focus);
    public override void OnUpdate(float deltaTime) => moduleList.OnUpdate(deltaTime);
    public override void LateUpdate(float deltaTime) => moduleList.LateUpdate(deltaTime);
    public override void FixedUpdate() => moduleList.FixedUpdate();

    void RegisterModules()
    {
        // Reading Instance makes a SingleClass manager that does not exist yet, so the order here
        // can also decide the order of construction.
        moduleList.AddModule(GLog.Instance, 1);
        moduleList.AddModule(EventManager.Instance, 1);
        moduleList.AddModule(TableManager.Instance, 1);
        moduleList.AddModule(FileMgr.Instance, 1);
        moduleList.AddModule(LanguageManager.Instance, 1);
        moduleList.AddModule(DataCenter.Instance, 1);
        moduleList.AddModule(HttpNetManager.Instance, 1);
        moduleList.AddModule(GameResourcesMgr.Instance, 1);

        moduleList.AddModule(UIManager.Instance, 2);
        moduleList.AddModule(GameLogicManager.Instance, 2);
        moduleList.AddModule(AdsLimitManager_CN.Instance, 2);
        moduleList.AddModule(GuideManager.Instance, 2);
    }
}
