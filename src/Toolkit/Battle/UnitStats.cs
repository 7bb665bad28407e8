using System.Numerics;
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>What monsters, weapons and bullets can do, and when monsters come.</summary>
public static class UnitStats
{
    extension(AttributeSet set)
    {
        public AttributeSet SetCurrentWave() => set.SetWave(BattleManager.WaveManager?.CurrentWaveId ?? 0);

        public static EntityStats BuildEntityStats(int entityId) =>
            AttributeSet.Take(AttributeSet.Create().AddRunRuleModifiers().SetCurrentWave().SetEntity(entityId), static set => set.ToEntityStats());

        /// <summary>For the weapon of a monster.</summary>
        public static WeaponStats BuildWeaponStats(in EntityStats entity, int weaponId) =>
            AttributeSet.Take(AttributeSet.OfMonster(entity.WaveId, entity.EntityId, weaponId), static set => set.ToWeaponStats());

        public static BulletStats BuildPlayerBulletStats(in WeaponStats weapon, int bulletId) =>
            AttributeSet.Take(AttributeSet.CreatePlayerWeaponSet(weapon.WeaponId).SetBullet(bulletId), static set => set.ToBulletStats());

        /// <summary>Null for an id that stands for nothing.</summary>
        public static string? GetStatName(int id)
        {
            if (id >= 0 && id < AttributeSet.Attributes.Length) return AttributeSet.Attributes[id].Name;
            GLog.LogError("Get stats name failed. Index - {0}.", id);
            return null;
        }

        public static List<AttributeValue> JsonToAttributeValues(JsonObject? json) => AttributeSet.JObject2StatsItemList(json, false);
        public float GetBulletShapeRadius() => set.GetStat(Stat.BulletShapeRadius);
    }

    extension(AttributeValue value)
    {
        public static AttributeValue Create(int id, float number) => new(id, number);
        public float GetValue() => value.Value;
    }

    extension(ComponentFlags)
    {
        public static bool ContainBoss(long flags) => ComponentFlags.ContainFlags(flags, ComponentFlags.CBoss);
        public static bool ContainWall(long flags) => ComponentFlags.ContainFlags(flags, ComponentFlags.CWall);
    }

    extension(FlushManager waves)
    {
        public int MissionId => waves._config.ID;

        /// <summary>How long the mission takes, unless its clock is held.</summary>
        public float TotalTime => waves._config.TimePart.Max();

        /// <summary>All bosses so far, for a report: "30001|30004".</summary>
        public string GetBossIndexes() => string.Join('|', waves._bosses);

        /// <summary>Places for crates near the hero, but not before his eyes, on a ground whose tiles are all of one size.</summary>
        public List<Vector3> GetFlushPos()
        {
            var (hero, half) = (BattleManager.PlayerState!.Position, new Vector2(Constant.MapHalfWidthSize, Constant.MapHalfHeightSize));
            var seen = InGameCameraCtrl.Instance is { } camera ? new Vector2(camera.BoundaryWidth, camera.BoundaryHeight) / 2 : default;
            List<Vector3> places = [];
            foreach (float x in Middles(hero.X, 2 * half.X))
                foreach (float z in Middles(hero.Z, 2 * half.Y))
                    foreach (var offset in waves._config.ItemPoison)
                    {
                        var place = new Vector3(x, 0, z) + offset;
                        float aside = Math.Abs(place.X - hero.X), ahead = Math.Abs(place.Z - hero.Z);
                        if (aside > seen.X && aside < half.X && ahead > seen.Y && ahead < half.Y) places.Add(place);
                    }
            return places;

            // Of his own tile, and of the one to which he is nearer.
            static float[] Middles(float at, float size) => MathF.Round(at / size) * size is var own && at == own ? [own] : [own, own + MathF.CopySign(size, at - own)];
        }
    }

    extension(BulletManager bullets)
    {
        /// <param name="key">Of a trail that follows a drop.</param>
        public void UpdateTrailScale(int key, float scale)
        {
            if (bullets._trails.TryGetValue(key, out var trail)) trail.SetScale(scale);
        }
    }

    extension(EntityFactory)
    {
        /// <inheritdoc cref="EntityFactory.DelayCreateEntities"/>
        public static void DelayCreateEntity(int entityId, Vector3 position, EntitySpawnKind kind, float delay, bool exactDelay) =>
            EntityFactory.DelayCreateEntities(entityId, [position], kind, delay, exactDelay);
    }

    extension(LauncherCreator creator)
    {
        /// <summary>How the shots of a volley fly that leaves this place; none without a launcher.</summary>
        public List<IBulletTypeParam> GetLauncherParams(int trajectory, Vector3 pos)
        {
            var volley = new Volley(pos, trajectory);
            return [.. Enumerable.Range(0, trajectory).Select(i => creator.GetLauncherParam(volley, i)).OfType<IBulletTypeParam>()];
        }
    }

    extension(BattlePlayerState hero)
    {
        /// <summary>The index of his figure among all that are on the field; 0 while there is none.</summary>
        public int PlayerEntityId => GoManager.PlayerData?.Index ?? 0;
    }
}
