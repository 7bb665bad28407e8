using System.Numerics;

namespace Brimwold;

/// <summary>More for battles.</summary>
public static class BattleMore
{
    extension(JoyData joy)
    {
        /// <summary>Points where the other does; its name stays.</summary>
        public void Sync(JoyData data) => (joy.direction, joy.length, joy.angle, joy.screenPosition) = (data.direction, data.length, data.angle, data.screenPosition);

        /// <param name="rotangle">Degrees to the right.</param>
        public void Rotate(float rotangle)
        {
            joy.angle += rotangle;
            joy.direction = Vector2.Transform(joy.direction, Matrix3x2.CreateRotation(-rotangle * MathF.PI / 180));
        }
    }

    extension(InGameCameraCtrl camera)
    {
        /// <summary>Half the height that is really seen.</summary>
        public float OrthographicSize => camera.BoundaryHeight;

        /// <summary>The picture stays where it is.</summary>
        public void FinishFollow() => camera._follows = false;

        public void SetPosition(Vector3 pos) => camera.Node.Ground = new(pos.X, pos.Z);

        public void ResetCameraSize() => camera.SetSizeImmediately(Constant.BaseScreenView);

        /// <inheritdoc cref="InGameCameraCtrl.SetMask"/>
        public void SetMask(float radius, float smooth) => camera.SetMask(radius, smooth, 0);

        public void SetMaskRadius(float r) => camera.SetMask(r, camera._softness);
        public void SetMaskSmooth(float s) => camera._softness = s;
    }

    extension(SkillLearnManager skills)
    {
        /// <summary>2 a weapon, 1 a supply, −1 neither.</summary>
        public int GetSkillKind(int id) => skills.GetWeaponGroupOf(id) != null ? 2 : skills.GetSupplyGroupOf(id) != null ? 1 : -1;

        /// <summary>Which offered supply lets which weapon evolve: the place of the weapon among the learned ones, and that of the supply in the offer.</summary>
        public List<(int WeaponSlot, int OfferIndex)> GetEvolveLinks(List<int> offer)
        {
            var weapons = skills.GetLearnedWeaponIds();
            List<(int, int)> links = [];
            for (int i = 0; i < offer.Count; i++)
            {
                if (skills.GetSupplyGroupOf(offer[i]) is not { IsHeld: false }) continue;
                // Some supplies serve more than one weapon.
                for (int slot = 0; slot < weapons.Count; slot++)
                    if (skills.CanEvolveWeapon(weapons[slot], [offer[i]])) links.Add((slot, i));
            }
            return links;
        }
    }

    extension(WeaponManager weapons)
    {
        public string GetWeaponString() => string.Concat(weapons.GetIds.Select(static id => id + "   "));
    }

    extension(SupplyManager supplies)
    {
        public void RemoveSupply(int id)
        {
            if (!supplies.Forget(id)) GLog.LogError("Can't find supply {0}, make sure you had register it.", id);
            else BattleUnitRegistry.RefreshPlayerStats();
        }
    }

    extension(FlushManager waves)
    {
        public int MissionId => waves._config.ID;
    }

    extension(EntityFactory)
    {
        /// <inheritdoc cref="EntityFactory.DelayCreateEntities"/>
        public static void DelayCreateEntity(int entityId, Vector3 position, EntitySpawnKind kind, float delay, bool exactDelay) =>
            EntityFactory.DelayCreateEntities(entityId, [position], kind, delay, exactDelay);
    }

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
        public float GetBulletShapeRadius() => set.GetStat(Stat.BulletShapeRadius);
    }

    extension(EcsMath)
    {
        public static float Sin(float angle) => MathQev.Sin(angle);
        public static float Cos(float angle) => MathQev.Cos(angle);
        public static bool CheckDistance(float x1, float z1, float x2, float z2, float radius) => EcsMath.CheckDistance(new(x1, 0, z1), new(x2, 0, z2), radius);

        /// <summary>Turns what points up the screen into this direction.</summary>
        public static Quaternion RotateToDirection(Vector3 direction) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, EcsMath.GetAngle(direction) * MathF.PI / 180);

        /// <summary>From the field to how it looks from a place: x goes along the direction.</summary>
        public static Matrix4x4 GetMatrix(Vector3 direction, Vector3 pos) =>
            Matrix4x4.CreateTranslation(-pos) * Matrix4x4.CreateRotationY((90 - EcsMath.GetAngle(direction)) * MathF.PI / 180);

        /// <summary>The nearer of two; the first when both are as near.</summary>
        public static Vector3 CheckMin(Vector3 a, Vector3 b, Vector3 target) => EcsMath.SqrDistance(a, target) <= EcsMath.SqrDistance(b, target) ? a : b;

        /// <summary>A rectangle of this size and a circle; the edge does not count.</summary>
        public static bool CheckInRange_Rectangle_Circle(Vector3 rectangle, Vector3 circle, float width, float height, float radius) =>
            Math.Abs(rectangle.X - circle.X) < width / 2 + radius && Math.Abs(rectangle.Z - circle.Z) < height / 2 + radius;
    }
}
