namespace Brimwold;

/// <summary>The shared objects of the running game.</summary>
public static class QevGame
{
    /// <summary>Null until the records are loaded.</summary>
    public static GameDataUser? User => GameDataUser.Current;

    public static UIManager UI => UIManager.Instance;

    /// <summary>Null until the component wakes.</summary>
    public static SoundManager? Sound => SoundManager.Instance;

    /// <summary>Null until the component wakes.</summary>
    public static MainCameraCtrl? MainCamera => MainCameraCtrl.Instance;

    public static Engine2AndroidHelper Android => Engine2AndroidHelper.Instance;
    public static SceneRootNodes Node => SceneRootNodes.Instance;
    public static SdkManager Sdk => SdkManager.Instance;

    /// <summary>Null until the component starts.</summary>
    public static PurchaseManager? Purchase => PurchaseManager.Instance;
    public static PoolManager Pool => PoolManager.Instance;

    public static GameResourcesMgr GameResource => GameResourcesMgr.Instance;
    public static EventDispatcher Event => EventManager.Dispatcher;
}
