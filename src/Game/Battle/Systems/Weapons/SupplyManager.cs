namespace Brimwold;

/// <summary>What the hero's supplies do for him.</summary>
public sealed partial class SupplyManager : MonoGlobalSingleton<SupplyManager>
{
    public void AddSupply(int id) { }
    public void RemoveSupply(int id) { }
    public void ReplaceOrCreate(int oldId, int newId) { }
    public void Clear() { }
}
