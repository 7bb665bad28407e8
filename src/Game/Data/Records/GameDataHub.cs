namespace Brimwold;

/// <summary>The records of the running game. They are there once they are loaded, before the main screen opens.</summary>
public static class GameDataHub
{
    public static GameDataUser User => DataCenter.Instance.GetRecord<GameDataUser>(DataCenter.User)!;
    public static GameDataBattle Battle => DataCenter.Instance.GetRecord<GameDataBattle>(DataCenter.Battle)!;
    public static GameModeManager Mode => DataCenter.Instance.GetRecord<GameModeManager>(DataCenter.Mode)!;
}
