/*
 * Registers singletons of the game in one ModuleList on Awake and passes the other calls straight
 * on to that list. The number given with each module, 1 or 2, and the moduleType of Init and Reset
 * go to the list without being examined here.
 */
namespace Brimwold;

/// <summary>Wakes, initialises, steps and ends the modules of the game, in one fixed order.</summary>
public sealed class ModuleManager : SingleClass<ModuleManager>, IUpdate
{
    readonly ModuleList _moduleList = new();

    public override void Awake()
    {
        // The list has to be filled first, or its Awake would run with no modules in it.
        RegisterModules();
        _moduleList.Awake();
    }

    public override bool Init(int moduleType) => _moduleList.Init(moduleType);
    public override void Reset(int moduleType) => _moduleList.Reset(moduleType);
    public override void Destroy() => _moduleList.Destroy();
    public override void Pause(bool pause) => _moduleList.Pause(pause);
    public override void Focus(bool focus) => _moduleList.Focus(focus);
    public override void OnUpdate(float deltaTime) => _moduleList.OnUpdate(deltaTime);
    public override void LateUpdate(float deltaTime) => _moduleList.LateUpdate(deltaTime);
    public override void FixedUpdate() => _moduleList.FixedUpdate();

    void RegisterModules()
    {
        _moduleList.AddModule(GLog.Instance, 1);
        _moduleList.AddModule(EventManager.Instance, 1);
        _moduleList.AddModule(TableManager.Instance, 1);
        _moduleList.AddModule(FileMgr.Instance, 1);
        // LanguageManager's Awake pushes Global_LanguageUpdate through QevGame.Event, which
        // matters to whoever moves this line among its neighbours.
        _moduleList.AddModule(LanguageManager.Instance, 1);
        _moduleList.AddModule(DataCenter.Instance, 1);
        _moduleList.AddModule(HttpNetManager.Instance, 1);
        _moduleList.AddModule(GameResourcesMgr.Instance, 1);

        _moduleList.AddModule(UIManager.Instance, 2);
        _moduleList.AddModule(GameLogicManager.Instance, 2);
        _moduleList.AddModule(AdsLimitManager_CN.Instance, 2);
        _moduleList.AddModule(GuideManager.Instance, 2);
    }
}
