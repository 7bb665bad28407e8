namespace Brimwold;

/// <summary>A part of one run. All hooks are called in the order in which the parts were made, <see cref="OnDeInit"/> the other way round.</summary>
public abstract class BattleModuleBase
{
    public virtual void OnInit() { }

    /// <summary>Everything is there now.</summary>
    public virtual void OnInitAfter() { }
    public virtual void OnGameStart() { }
    public virtual void OnGameOver() { }
    public virtual void OnDeInit() { }
}
