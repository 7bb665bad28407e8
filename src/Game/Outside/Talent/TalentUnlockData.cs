namespace Brimwold;

/// <summary>The last talent that is unlocked in each line; 0 for none.</summary>
public sealed class TalentUnlockData : GameDataChildBase
{
    public int OrdinaryTalentId { get; private set; }
    public int BigTalentId { get; private set; }

    public void SetOrdinaryTalentId(int value)
    {
        if (Change(OrdinaryTalentId, OrdinaryTalentId = value)) QevGame.Sdk.Analytics?.UpdateUserData();
    }

    public void SetBigTalentId(int value)
    {
        if (Change(BigTalentId, BigTalentId = value)) QevGame.Sdk.Analytics?.UpdateUserData();
    }
}
