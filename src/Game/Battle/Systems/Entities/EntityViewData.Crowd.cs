namespace Brimwold;

// One of the crowd: finished frames of a sheet.
public sealed partial class EntityViewData
{
    /// <summary>Seconds for all frames of a step.</summary>
    const float StepTime = .8f;

    const string Side = "_side", Corner = "_corner";

    /// <summary>Where a round fence runs away from the player: a part of its radius.</summary>
    const float Steep = .87f;

    /// <summary>What counts as the edge of an arena. In a street nothing stands close to the houses.</summary>
    const float Near = .01f, NearHouses = 1.1f;

    float _age;
    bool _falls;

    void ShowCrowd()
    {
        // The hero is drawn by his controller.
        _crowd.Enabled = Config.MatResourceId != 0 && SpawnKind != EntitySpawnKind.Player;
        (_crowd.Color, _crowd.Flash, _crowd.Order) = (Color.White, 0, (int)BattleLayer.Figures);
        if (_crowd.Enabled) _crowd.Sheet = Assets.Load<FrameSheet>(ResourceManager.GetResourcePath(Config.MatResourceId) + (Config.Rank == EntityRank.Wall ? TurnWall() : ""));
        _falls = false;
        // Nobody walks in step with his neighbours.
        _age = Index * .618f % 1 * StepTime;
    }

    /// <summary>A fence has another look where it runs away from the player, and at its corners. It is drawn straight, also where a thing pushed it aside.</summary>
    string TurnWall()
    {
        var hero = BattleManager.PlayerState!;
        var away = SpawnPoint - hero.ArenaCenter;
        var (x, z) = (MathF.Abs(away.X), MathF.Abs(away.Z));
        Model.Position = SpawnPoint;
        switch (hero.ArenaActive ? hero.ArenaSize : [])
        {
            case [var radius]:
                return x > radius * Steep ? Side : "";
            case [var width, var height, ..] when x > width - (InGameMapCtrl.Instance is { LockLR: true } ? NearHouses : Near):
                SetFaceRight(away.X < 0);
                // The last piece may stand behind the corner.
                Model.Position = SpawnPoint with { X = hero.ArenaCenter.X + MathF.CopySign(width, away.X) };
                return z > height - Near ? Corner : Side;
            default:
                return "";
        }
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
