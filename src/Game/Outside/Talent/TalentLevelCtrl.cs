namespace Brimwold;

/// <summary>The badge of a level beside its talents; the player's own is larger.</summary>
public sealed class TalentLevelCtrl : Component
{
    const float OwnScale = 1.2f;

    public Text LevelText = null!;

    /// <summary>So far the player can learn for now.</summary>
    public Node LevelLine = null!;
    public Image LevelIconFG = null!, LevelIconBG = null!;

    public void Show(TalentLevelGroup group)
    {
        int level = GameDataHub.User.Info.Level;
        LevelText.Value = $"{group.Level}";
        LevelIconFG.Amount = group.Level <= level ? 1 : 0;
        LevelIconFG.Node.LocalScale = LevelIconBG.Node.LocalScale = new(group.Level == level ? OwnScale : 1);
        LevelLine.Active = group.Level == level && group.NormalTalents.Exists(talent => talent.GetLockState() != TalentLockState.Unlock);
    }
}
