namespace Brimwold.Arena;

/// <summary>What covers what, from the ground up. Within a layer the nearer one covers the farther one.</summary>
enum Layer
{
    Ground, Street, Light, Below, Loot, Shadows, Sleepers, Figures, Crowd, Hero, Above, Numbers, Night,
}
