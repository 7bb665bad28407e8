namespace Brimwold;

/// <summary>Leads the hero where the player steers.</summary>
public sealed partial class MonoEntityControllerPlayer : MonoEntityController;
