namespace Brimwold;

/// <summary>What has hurt the hero.</summary>
public enum DamageSource { Collision, Bullet }
