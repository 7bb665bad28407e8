/*
 * Turns the JSON parts and debuff marks of a bullet's row into components on the entity that
 * Create has just made. Create calls AddEffect for each entry of Components, then AddMark for each
 * entry of DeBuff, and ors the returned bits into the flags it stores in CId at the end. An entry
 * with an unknown number is logged and gives 0, so the bullet still comes into being without it.
 * Entries are handled in list order: where two of them set Scale, the later one holds.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

// What a bullet does besides flying, and what its hits leave. Each gives the flags that tell of it.
public static partial class EntityFactory
{
    /// <summary>
    /// Needs CBulletTransformData on the entity already, since several cases overwrite the Scale
    /// that Create took from ShapeRate. Cases that end in break give 0: their component is added,
    /// but no returned flag tells of it.
    /// </summary>
    static long AddEffect(EntityWorld world, Entity entity, in BulletStats stats, JsonObject part)
    {
        ref var bullet = ref world.Get<CBulletTransformData>(entity);
        int index = part.GetInt("Index");
        switch (index)
        {
            case 1:
                world.Add<CBulletReflectScreen>(entity);
                world.Add<CBulletReflectRectangle>(entity);
                return ComponentFlags.CBulletReflectScreen | ComponentFlags.CBulletReflectRectangle;
            case 2:
                world.Add(entity, new CBulletReflectEnemy(part.GetInt("ChangeRotate") > 0));
                return ComponentFlags.CBulletReflectEnemy;
            case 3:
                world.Add(entity, new CAutoRotate(part.GetFloat("AutoRotateSpeed"), 0));
                break;
            case 4:
                world.Add(entity, new CBulletScaleIn(part.GetFloat("Time")));
                // Without this it would keep its full size until CBulletScaleIn is first handled.
                bullet.Scale = 0;
                break;
            case 5:
                world.Add(entity, new CBulletScaleOut(part.GetFloat("Time")));
                break;
            case 6:
                var breath = new CBreathe(part.GetFloat("BreatheMaxScale"), part.GetFloat("BreatheMinScale"), part.GetFloat("BreatheSpeed"), part.GetFloat("HyperventilateTime"));
                world.Add(entity, breath);
                world.Add<CBreatheParam>(entity);
                // Begins midway between its bounds, in place of ShapeRate: 1.2 and 0.8 give 1.
                bullet.Scale = (breath.MaxScale + breath.MinScale) / 2;
                break;
            case 7:
                bullet.Scale = part.GetFloat("ForceScale");
                break;
            case 8:
                world.Add<CBulletReflectBarrier>(entity);
                break;
            case 9:
                world.Add<CBulletReflectWalkableArea>(entity);
                world.Add<CBulletReflectRectangle>(entity);
                return ComponentFlags.CBulletReflectWalkableArea | ComponentFlags.CBulletReflectRectangle;
            case 10:
                world.Add(entity, new CBulletExpand(
                    stats.ShapeRate, part.GetFloat("ExpandStartScale"), part.GetFloat("ExpandTargetScale"), part.GetFloat("ExpandSpeed"),
                    stats.ShapeWidth, stats.ShapeHeight, stats.ShapeRadius));
                world.Add<CBulletExpandParam>(entity);
                break;
            case 11:
                world.Add(entity, new CBulletThroughAdditionDamage(part.GetFloat("ApRateValue", 1), part.GetInt("Count", 1)));
                return ComponentFlags.CBulletThroughAdditionDamage;
            default:
                GLog.LogError("Can't find bullet component by index - {0}", index);
                break;
        }
        return 0;
    }

    static long AddMark(EntityWorld world, Entity entity, JsonObject mark)
    {
        var (time, rate) = (mark.GetFloat("During"), mark.GetFloat("Rate"));
        switch (mark.GetInt("Id"))
        {
            case 1:
                world.Add(entity, new CBulletDebuffDeceleration_ForceField(time, rate));
                return ComponentFlags.CBulletDeBuffDeceleration_ForceField;
            case 2:
                world.Add(entity, new CBulletDebuffDeceleration_Bleed(time, rate));
                return ComponentFlags.CBulletDeBuffDeceleration_Bleed;
            case 3:
                world.Add(entity, new CBulletDebuffDeceleration_Pendant(time, rate));
                return ComponentFlags.CBulletDeBuffDeceleration_Pendant;
            case 4:
                // Reckoned once, from PlayerStats as they are now, so later changes to them do not
                // reach this bullet: 5 flat and a rate of 0.2 at an Ap of 100 give 25.
                float harm = mark.GetFloat("ApConstValue") + mark.GetFloat("ApRateValue") * BattleUnitRegistry.PlayerStats.GetAp();
                world.Add(entity, new CBulletDebuffBleed(time, mark.GetFloat("Interval"), harm));
                return ComponentFlags.CBulletDeBuffBleed;
            case var id:
                GLog.LogError("Can't find Debuff id : {0}, make sure you already handle it.", id);
                return 0;
        }
    }
}
