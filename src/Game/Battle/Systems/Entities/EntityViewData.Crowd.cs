namespace Brimwold;

// One of the crowd: finished frames of a sheet.
public sealed partial class EntityViewData
{
    /// <summary>Seconds for all frames of a step.</summary>
    const float StepTime = .8f;

    float _age;
    bool _falls;

    void ShowCrowd()
    {
        // The hero is drawn by his controller.
        _crowd.Enabled = Config.MatResourceId != 0 && SpawnKind != EntitySpawnKind.Player;
        (_crowd.Color, _crowd.Flash, _crowd.Order) = (Color.White, 0, (int)BattleLayer.Figures);
        if (_crowd.Enabled) _crowd.Sheet = Assets.Load<FrameSheet>(ResourceManager.GetResourcePath(Config.MatResourceId) ?? "");
        _falls = false;
        // Nobody walks in step with his neighbours.
        _age = Index * .618f % 1 * StepTime;
    }

    /// <summary>The next frame of its walk.</summary>
    internal void Walk(float seconds)
    {
        if (_risen < 1) Rise(seconds);
        if (!_crowd.Enabled || _falls) return;
        _age += seconds;
        int frames = Config.IdleEndIndex - Config.IdleStartIndex + 1;
        _crowd.Frame = Config.IdleStartIndex + (int)(_age / StepTime * frames) % frames;
    }

    /// <summary>Falls over, lies there and fades.</summary>
    void Fall(Action callback)
    {
        _falls = true;
        _crowd.Order = (int)BattleLayer.Fallen;
        ShaderManager.Instance.Fall(_crowd, Config.DeathStartIndex, Config.DeathEndIndex, callback);
    }
}
