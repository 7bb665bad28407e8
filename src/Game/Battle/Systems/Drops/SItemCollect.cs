namespace Brimwold;

/// <summary>What the hero has picked up acts: all of a frame together.</summary>
public sealed class SItemCollect(EntityWorld world) : BattleSystem(world)
{
    const int PlainMagnet = 130, GoldenMagnet = 131;

    /// <summary>Crystals taken in a row sound higher and higher, up to an octave.</summary>
    const float RowPause = .4f;
    const int HighestTone = 12;

    readonly Query _lying = world.All.With<CItemFly, CItemInfoData>();
    int _experience, _gold, _talentGold, _row;
    float _last;

    public override void Update(float seconds)
    {
        while (ItemManager.WaitCollect.TryDequeue(out int id))
            if (CsvAssistant.GetBattleItemCsv().GetRowByKey(id) is { } row)
            {
                // Analytics hear of all together, with the result.
                BattleManager.CountPickup(id);
                Act(row);
                Sound(row);
            }
        var rewards = BattleManager.RewardState!;
        if (_experience > 0) BattleManager.PlayerState!.AddExp(_experience);
        if (_gold > 0) rewards.AddGold(_gold, true, true);
        if (_talentGold > 0) rewards.AddGold(_talentGold, true, false);
        _experience = _gold = _talentGold = 0;
    }

    void Act(BattleItemRow row)
    {
        var hero = BattleManager.PlayerState!;
        switch (row.Kind)
        {
            case BattleItemType.Experience:
                if (hero.IsDead) break;
                _experience += row.item_value;
                BattleManager.Report!.CountCrystal(row.id);
                break;
            case BattleItemType.Meat:
                if (!hero.IsDead) hero.RecoverHp(row.item_value, HealSource.Meat);
                break;
            case BattleItemType.Gold when row.item_talent_drop: _talentGold += row.item_value; break;
            case BattleItemType.Gold: _gold += row.item_value; break;
            case BattleItemType.Magnet:
                if (row.id is PlainMagnet or GoldenMagnet) Draw(withGold: row.id == GoldenMagnet);
                break;
            case BattleItemType.ScreenBomb: Explode(); break;
            case >= BattleItemType.SmallChest and <= BattleItemType.LargeChest: BattleManager.EnqueueChest(row.id); break;
            case >= BattleItemType.FirstFind and <= BattleItemType.Scroll: BattleManager.BattleListener.Broadcast(BattleEvent.CollectEquipmentOrScroll, row.id); break;
            default: GLog.LogError("Can't handle item type {0}, make sure you already register it.", row.item_type); break;
        }
    }

    void Sound(BattleItemRow row)
    {
        if (row.Sound == 0 || QevGame.Sound is not { } sound) return;
        if (row.Kind != BattleItemType.Experience)
        {
            sound.PlayUI(row.Sound, 1);
            return;
        }
        _row = Time.Now - _last < RowPause ? Math.Min(_row + 1, HighestTone) : 0;
        _last = Time.Now;
        sound.PlayUI(row.Sound, 1, MathF.Pow(2, _row / 12f));
    }

    void Draw(bool withGold)
    {
        foreach (var item in _lying)
            if (World.Get<CItemInfoData>(item).Type is var type && (type == BattleItemType.Experience || withGold && type == BattleItemType.Gold)) SItemFly.Start(World, item);
    }

    /// <summary>The hero clears the street.</summary>
    internal static void Explode()
    {
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(Constant.ScreenBombId) is not { } row) return;
        var place = BattleManager.PlayerState!.Position;
        EntityFactory.CreateBullet(row.BulletID, AttributeSet.BuildPlayerWeaponStats(row.ID), place, true, new BulletParam_Const(place), 0);
        BattleManager.BattleListener.Broadcast(BattleEvent.ScreenBombExplosion);
    }
}
