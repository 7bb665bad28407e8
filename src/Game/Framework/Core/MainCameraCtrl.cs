namespace Brimwold;

/// <summary>The camera of the world outside the battles. How much it sees depends on the shape of the screen.</summary>
public sealed class MainCameraCtrl : Component
{
    /// <summary>Width by height of the slimmest and the widest screen, and half the height that each shows.</summary>
    const float SlimScreen = .4620536f, WideScreen = .5625f, SlimView = 8, WideView = 7.2f;

    internal const float RestView = 5.6f;
    const float LeastBattleView = 7.6f, GrowTime = .5f;

    /// <summary>Null until it wakes.</summary>
    public static MainCameraCtrl? Instance { get; private set; }

    public Camera mCamera { get; } = new();

    /// <summary>The view has that of a battle.</summary>
    internal event Action? Grown;

    /// <summary>The view grows to that of a battle.</summary>
    public void DOCameraHeight()
    {
        float part = (Math.Clamp(Screen.Width / Screen.Height, SlimScreen, WideScreen) - SlimScreen) / (WideScreen - SlimScreen);
        Tweens.Kill(this);
        Sequence.Of(this).Append(Tween.Float(() => mCamera.HalfHeight, view => mCamera.HalfHeight = view, Math.Max(float.Lerp(SlimView, WideView, part), LeastBattleView), GrowTime))
            .Call(() => Grown?.Invoke());
    }

    protected override void Wake()
    {
        Instance = this;
        Node.Add(mCamera);
        // Nothing stands in that world yet, so that it need not be drawn behind the windows.
        mCamera.Enabled = false;
        mCamera.HalfHeight = RestView;
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
