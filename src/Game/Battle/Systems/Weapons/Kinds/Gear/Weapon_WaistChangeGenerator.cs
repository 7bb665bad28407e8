namespace Brimwold;

/// <summary>With half of his health or more he is fast, with less he may be harder to hurt.</summary>
public sealed class Weapon_WaistChangeGenerator : Gear
{
    const float Half = .5f;

    bool? _isStrong;

    protected override void OnInit()
    {
        base.OnInit();
        Hero.HpChangedEvent += OnPlayerHpChanged;
        OnPlayerHpChanged();
    }

    protected override void OnDeInit()
    {
        Hero.HpChangedEvent -= OnPlayerHpChanged;
        base.OnDeInit();
    }

    void OnPlayerHpChanged()
    {
        bool isStrong = Hero.GetHpPercent() >= Half;
        if (isStrong == _isStrong) return;
        _isStrong = isStrong;
        Buff.Set(isStrong
            ? new AttributeValue(Stat.EntityMoveSpeedRate, 1 + Param("MoveSpeedRate"))
            : new AttributeValue(Stat.ApReducePercentOutGame, UpgradeParam("ApReducePercentOutGame")));
    }
}
