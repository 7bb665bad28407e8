namespace Brimwold;

/// <summary>Where the hero, the monsters and all bullets live.</summary>
public static class BattleWorld
{
    static readonly LazyWorld Lazy = new("Battle", static world =>
    [
        // Clocks and what they end, and what slows or speeds up.
        new SInterval(world), new SBulletTimeDispose(world), new SDeBuffBleed(world), new SDeBuffDeceleration(world),
        new SBuffAcceleration(world), new SBuffIntermittentCharge(world),
        // Who fires.
        new SWeaponClipReload(world), new SWeaponTriggerInterval(world), new SWeaponTrigger(world),
        // Where everybody wants to go, what pushes them elsewhere, and the step itself.
        new SEntityMoveCalculateFollow(world), new SEntityMoveCalculateStraight(world), new SSummon(world),
        new SEntityModifierMoveHitBack(world), new SEntityModifierMoveOtherSide(world), new SEntityRotateAction(world),
        new SEntityMoveAction(world), new SEntityNearestPosCheck(world),
        // Where every bullet wants to go, and what turns it back.
        new SBulletMoveCalculateStraight(world), new SBulletMoveCalculateArc(world), new SBulletMoveCalculateSin(world),
        new SBulletMoveCalculateBezier(world), new SBulletMoveCalculateParabola(world), new SBulletMoveCalculateDeflection(world),
        new SBulletMoveCalculateSector(world), new SBulletMoveCalculateSatellite(world), new SBulletMoveCalculateSatelliteEnemy(world),
        new SBulletMoveCalculateFollowPlayer(world), new SBulletMoveCalculateWithPlayerPos(world), new SBulletMoveCalculateTrackPlayer(world),
        new SBulletMoveCalculateFlyBack(world), new SBulletMoveCalculateStraightFlyBack(world), new SBulletMoveCalculateWhistleArrow(world),
        new SBulletSatelliteDeflection(world), new SBulletSatelliteEnemyDeflection(world), new SBulletReflectScreen(world),
        new SBulletReflectWalkableArea(world), new SBulletReflectBarrier(world),
        // How large it is, and whom it meets there.
        new SBulletWithWeaponDispose(world), new SBulletScaleIn(world), new SBulletScaleOut(world), new SBreathe(world),
        new SBulletExpand(world), new SBulletHitCheckEntity(world), new SBulletHitCheckBullet(world), new SCollisionPlayer(world),
        new SCollisionBoss(world),
        // Its step. Only now may one end that has come to the end of its way: there it hits once more.
        new SBulletDistanceDispose(world), new SBulletBezierDispose(world), new SBulletRotateByNextPos(world), new SBulletAutoRotate(world),
        new SBulletMoveAction(world),
        // Who has to go, goes after all hits are counted.
        new SEntityOutScreenDestroy(world), new SDestroyInterval(world), new SDestroyWithEntity(world), new SDestroyEntity(world),
        new SDestroyBullet(world), new SDestroyDelay(world),
    ]);

    public static EntityWorld World => Lazy.World;

    public static void Clear() => Lazy.Clear();
}
