/*
 * Lets callers reach state of the framework's classes, such as the camera, the current phase and
 * the loaded records, through short members that keep nothing themselves.
 */
using Pellack.Framework.Core;

namespace Brimwold;

/// <summary>More that the framework's classes can do.</summary>
public static class FrameworkMore
{
    extension(ApplicationLifecycle)
    {
        /// <summary>The program ends; threads in the background stop.</summary>
        public static bool IsQuit => App.UntilStop.IsCancellationRequested;
    }

    extension(MainCameraCtrl camera)
    {
        public void AddDoCameraFinishCallback(Action callback) => camera.Grown += callback;
        // Removes only an equal delegate, so pass the same one as before; a lambda written anew
        // removes nothing.
        public void RemoveDoCameraFinishCallback(Action callback) => camera.Grown -= callback;

        public void ResetCamereHeight()
        {
            // Comes first, so that a tween still running on the camera cannot overwrite the height
            // set next.
            Tweens.Kill(camera);
            camera.mCamera.HalfHeight = MainCameraCtrl.RestView;
            GLog.Log("ResetCamereHeight mCamera.orthographicSize  {0}", camera.mCamera.HalfHeight);
        }
    }

    extension(GameLogicManager phases)
    {
        /// <exception cref="InvalidCastException">The current phase is another one.</exception>
        public T? GetCurrentStrategy<T>() where T : class, GameLogicStrategy => (T?)phases._current;
    }

    extension(QevGame)
    {
        /// <summary>Null until the records are loaded.</summary>
        public static GameDataBattle? BattleData => GameDataBattle.Current;

        public static ApplicationLifecycle? AppLifecycle => ApplicationLifecycle.Instance;
    }

    extension(QualityManager quality)
    {
        // Strictly less: a maximum equal to the design width gives false.
        public bool IsMinResolution() => quality.max_resolution < (int)FeatureSwitches.designScreenSize.X;
    }

    extension(PoolId)
    {
        public static int POOLID => 0;
    }

    extension(SingleId id)
    {
        // Counting details stay with SingleId; this only passes startId to its constructor.
        public static SingleId New(int startId) => new(startId);
    }
}
