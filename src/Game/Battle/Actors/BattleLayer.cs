namespace Brimwold;

/// <summary>What covers what in a battle, from the ground up. Within a layer the nearer one covers the farther one.</summary>
public enum BattleLayer
{
    Ground, Street, Walls, Light, Below, Warnings, Loot, Shadows, Fallen, Figures, Crowd, Numbers, Hero, Above, Night, Marks,
}
