namespace Brimwold;

/// <summary>Keeps the first shot off, and of each one after it a tenth less. Some answer it.</summary>
public sealed class Weapon_OnBeHitted_ShellCoat : Gear
{
    const int Layers = 10;

    int _left = Layers;

    protected override void OnInit()
    {
        base.OnInit();
        Show();
    }

    protected override void OnPlayerBeAttacked(DamageSource source, float harm)
    {
        // The last layer stays.
        if (source != DamageSource.Bullet || _left == 1) return;
        _left--;
        Show();
        if (UpgradeParam("BulletId") > 0) FireBullet(Hero.Position);
    }

    void Show() => Buff.Set(new AttributeValue(Stat.ApReducePercentBullet, (float)_left / Layers));
}
