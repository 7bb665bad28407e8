namespace Brimwold;

/// <summary>Holds the piggy bank that the player fills now.</summary>
public sealed class PiggyBankManager : CInstance<PiggyBankManager>
{
    /// <summary>Null while he has none.</summary>
    public PiggyBankItemData? itemData { get; set; }

    public void ResetAllData() => itemData = null;
}
