/*
 * Empties ItemManager.WaitCollect in each update and lets every item act that has a row and exists
 * for EntityFactory. Act adds experience and gold to sums that are paid out once after the loop,
 * while meat, magnets, bombs, chests and finds act at once. Sound then plays the tone of the item;
 * _row and _last carry the tune of the crystals from one frame to the next.
 */
namespace Brimwold;

/// <summary>What the hero has picked up acts: all of a frame together.</summary>
public sealed class SItemCollect(EntityWorld world) : BattleSystem(world)
{
    const int PlainMagnet = 130, GoldenMagnet = 131;

    /// <summary>Crystals taken in a row go up and down the scale that fits every tune, F G A C D.</summary>
    const float RowPause = .4f;
    const int FirstCrystal = 5151, CrystalStep = 100, HighestTone = 5;
    static readonly int[] Scale = [0, 2, 4, 7, 9];

    readonly Query _lying = world.All.With<CItemFly, CItemInfoData>();
    int _experience, _gold, _talentGold, _row;
    float _last;

    public override void Update(float seconds)
    {
        while (ItemManager.WaitCollect.TryDequeue(out int id))
            // A wave may give what does not lie on the street.
            if (CsvAssistant.GetBattleItemCsv().GetRowByKey(id) is { } row && EntityFactory.Exists(row))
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
        // The sums are fields, so without this the next update would pay them out again.
        _experience = _gold = _talentGold = 0;
    }

    void Act(BattleItemRow row)
    {
        var hero = BattleManager.PlayerState!;
        switch (row.Kind)
        {
            case BattleItemType.Experience:
                // A dead hero gains nothing from crystals, and the report does not count them
                // either.
                if (hero.IsDead) break;
                _experience += row.item_value;
                BattleManager.Report!.CountCrystal(row.id);
                break;
            case BattleItemType.Meat:
                hero.RecoverHp(row.item_value, HealSource.Meat);
                break;
            // Has to stand before the plain case, which matches talent gold as well.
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
        float pause = Time.Now - _last;
        // _row runs from 0 to 9 and wraps, and step folds it into 0 1 2 3 4 5 4 3 2 1. A pause of
        // RowPause or longer begins again at 0.
        _row = pause < RowPause ? (_row + 1) % (2 * HighestTone) : 0;
        _last = Time.Now;
        // Each kind begins on a note of its own, and stays on the scale from there.
        int first = (row.Sound - FirstCrystal) / CrystalStep, step = _row <= HighestTone ? _row : 2 * HighestTone - _row;
        // Twelve semitones double the pitch. For Sound 5251 first is 1; with _row at 3, Tone(4) −
        // Tone(1) is 9 − 2 = 7, which gives 2^(7/12), about 1.5.
        sound.PlayUI(row.Sound, 1, MathF.Pow(2, (Tone(first + step) - Tone(first)) / 12f));
    }

    /// <summary>
    /// Semitones above the lowest note. Five steps make an octave, so step 7 is 12 + Scale[2] = 16.
    /// </summary>
    static int Tone(int step) => step / Scale.Length * 12 + Scale[step % Scale.Length];

    /// <summary>
    /// Starts drops at any distance. One that is still in its arc is marked too, but SItemFly moves
    /// it only after it has landed.
    /// </summary>
    void Draw(bool withGold)
    {
        foreach (var item in _lying)
            if (World.Get<CItemInfoData>(item).Type is var type && (type == BattleItemType.Experience || withGold && type == BattleItemType.Gold)) SItemFly.Start(World, item);
    }

    /// <summary>The hero clears the street.</summary>
    internal static void Explode()
    {
        // Without a weapon row for the bomb there is neither a bullet nor an event.
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(Constant.ScreenBombId) is not { } row) return;
        var place = BattleManager.PlayerState!.Position;
        EntityFactory.CreateBullet(row.BulletID, AttributeSet.BuildPlayerWeaponStats(row.ID), place, true, new BulletParam_Const(place), 0);
        BattleManager.BattleListener.Broadcast(BattleEvent.ScreenBombExplosion);
    }
}
