namespace Brimwold;

/// <summary>What a number over somebody's head tells.</summary>
public enum FloatingTextType { Shield, Healing, DamageNormal, DamageCrit, DamageSuperCrit, DamageSecKill }
