namespace Brimwold;

/// <summary>The view of the main screen: who hears that it has grown, and its first height.</summary>
public static class MainCameraView
{
    extension(MainCameraCtrl camera)
    {
        public void AddDoCameraFinishCallback(Action callback) => camera.Grown += callback;
        public void RemoveDoCameraFinishCallback(Action callback) => camera.Grown -= callback;

        public void DeInit() => camera.ResetCamereHeight();

        public void ResetCamereHeight()
        {
            Tweens.Kill(camera);
            camera.mCamera.HalfHeight = MainCameraCtrl.RestView;
            GLog.Log("ResetCamereHeight mCamera.orthographicSize  {0}", camera.mCamera.HalfHeight);
        }
    }
}
