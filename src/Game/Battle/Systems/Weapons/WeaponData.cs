namespace Brimwold;

/// <summary>A weapon that a monster uses when it likes.</summary>
public sealed class WeaponData
{
    public WeaponData(int weaponId, in EntityStats owner)
    {
        (this.weaponId, bulletId) = (weaponId, CsvAssistant.GetWeaponCsv().GetRowByKey(weaponId)?.BulletID ?? 0);
        WeaponGroup = BattleUnitRegistry.CreateUnitStats(owner.WaveId, owner.EntityId, weaponId);
    }

    public int bulletId { get; }
    public int weaponId { get; }
    public AttributeSet WeaponGroup { get; }

    public void DeInit() => WeaponGroup.Recycle();
}
