using System.Globalization;

namespace Brimwold;

/// <summary>The speed of the battle, and a way to its next wave.</summary>
public sealed class DebugBattleCtrl : Component
{
    const float Fastest = 8;

    public ButtonCtrl buttonDebugTimeScale = null!, buttonDebugTimeWarp = null!;
    public Text textDebugTimeScale = null!;

    static SdkAnalytics? Analytics => QevGame.Sdk.Analytics;

    protected override void Wake()
    {
        Analytics?.Track_Dev_Step("BtlDev");
        buttonDebugTimeScale.onClick = () =>
        {
            Analytics?.Track_Dev_Step("BtlTs");
            SetSpeed(GameModules.GameSpeed < Fastest ? GameModules.GameSpeed * 2 : 1);
        };
        buttonDebugTimeWarp.onClick = static () =>
        {
            Analytics?.Track_Dev_Step("BtlNext");
            BattleManager.WaveManager?.EndWaveNow();
        };
    }

    // Each battle begins as players see it, and leaves the town alone.
    protected override void OnEnable() => SetSpeed(1);
    protected override void OnDisable() => GameModules.SetGameSpeed(1);

    void SetSpeed(float speed)
    {
        if (BattleManager.TimeScaleState is { } state) state.timeScale = speed;
        GameModules.SetGameSpeed(speed);
        textDebugTimeScale.Value = string.Create(CultureInfo.InvariantCulture, $"x{speed}");
    }
}
