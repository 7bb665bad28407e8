/*
 * Keeps what the hero learns in a run and passes each change on to the weapon and supply managers,
 * the damage meter and the battle listeners. OnInit sorts the table rows into groups; OnInitAfter
 * needs those groups to learn the starting weapons, and then replays a saved run through
 * LearnSkill, the same path that new picks take. The groups know which level is held, while _known
 * answers whether the requirements of an offer are met. The history leaves out the starting
 * weapons, so a save can be replayed on top of them.
 */
using System.Text.Json.Nodes;

namespace Brimwold;

/// <summary>What the hero has learned in this run: weapons, each of a group with levels, and supplies, each of a kind with levels.</summary>
public sealed partial class SkillLearnManager : BattleModuleBase, IResumableModule
{
    const int PlainSkin = 1101, PlainEvolvedSkin = 1102, EvolvedQuality = 2, SupplySound = 5118;

    /// <summary>Weapon and supply ids that count as learned.</summary>
    readonly HashSet<int> _known = [];
    /// <summary>
    /// Kinds, not ids: a weapon's limit_skill_passive is checked against these, so any level of the
    /// supply will do.
    /// </summary>
    readonly HashSet<int> _knownSupplyTypes = [];

    /// <summary>In the order in which he learned them, from the start of the run on.</summary>
    readonly List<int> _history = [];
    /// <summary>
    /// A group listed here must hold a current id, since the queries read CurrentId straight from
    /// it.
    /// </summary>
    readonly List<int> _learnedWeaponGroups = [], _learnedSupplyTypes = [];

    readonly OrderedDictionary<int, WeaponSkillGroup> _weaponGroups = [];
    readonly OrderedDictionary<int, SupplySkillGroup> _supplyGroups = [];

    /// <summary>The kind of supplies that a group of weapons needs to evolve.</summary>
    readonly Dictionary<int, int> _evolveSupplyTypes = [];

    /// <summary>Supplies that act at once and are not kept.</summary>
    readonly List<int> _instantSupplies = [];
    /// <summary>
    /// False while the starting weapons are learned, which keeps them out of _history; otherwise a
    /// replay would try to learn them twice.
    /// </summary>
    bool _isLoaded;

    /// <summary>Fresh choices that the player has used.</summary>
    public int ReselectCount { get; set; }

    public override void OnInit()
    {
        foreach (var row in Weapons.Values) Get(_weaponGroups, row.weapon_skill_id, static id => new WeaponSkillGroup(id)).Add(row);
        foreach (var row in Supplies.Values)
        {
            Get(_supplyGroups, row.Supply_type, static type => new SupplySkillGroup(type)).Add(row);
            // These rows also get a group, but LearnSupply uses them up before it touches that
            // group.
            if (row.Params.GetInt("AdditionSkill") == 1) _instantSupplies.Add(row.ID);
        }
        // Needs both tables sorted first. A passive limit of [3] on group 12 gives the entry 12 to
        // 3, [-1] gives none, and of several valid kinds the last one stays.
        foreach (var group in _weaponGroups.Values)
            foreach (int type in group.FirstEvolved?.limit_skill_passive ?? [])
                if (type >= 1 && _supplyGroups.ContainsKey(type)) _evolveSupplyTypes[group.GroupId] = type;
    }

    /// <summary>He starts with what he wears, or else with what he always has.</summary>
    public override void OnInitAfter()
    {
        var outside = BattleManager.OutsideAttributes;
        // Skins must be set before the first weapon is learned, because LearnWeapon broadcasts
        // them.
        DressWeapon();
        foreach (int id in outside?.WeaponSkillIds ?? []) LearnWeapon(id, SkillSourceType.Equipment);
        // These go straight to the manager, without a group or an entry in _known.
        foreach (int id in outside?.WeaponIds.Distinct() ?? []) WeaponManager.Instance.AddWeapon(id, true, null);
        if (outside is not { WeaponSkillIds.Count: > 0 })
            foreach (int id in BattleManager.PlayerState!.PlayerEntityRow.WeaponId)
            {
                GetWeaponGroupOf(id)?.SetSkin(0, PlainSkin, PlainEvolvedSkin);
                LearnWeapon(id, SkillSourceType.Equipment);
            }
        // Set before the replay, so that replayed skills enter _history again and the next save is
        // complete.
        _isLoaded = true;
        RestoreFromSave();
    }

    public void WriteToSave()
    {
        var record = GameDataHub.Battle.PlayerRecord;
        (record.SkillIds, record.SkillChoiceValue) = ([.. _history], ReselectCount);
        // A gear that has won three times is written as its weapon id three times; the restore
        // calls WinAgain once for each entry.
        record.GearWins = [.. WeaponManager.Instance.Gear.SelectMany(static gear => Enumerable.Repeat(gear.WeaponId, gear.Won))];
    }

    public void RestoreFromSave()
    {
        if (!BattleManager.IsResume) return;
        // Goes in the saved order, since a later level replaces the one before it. Instant
        // supplies are not in the list, so their gold and healing are not given again.
        foreach (int id in GameDataHub.Battle.PlayerRecord.SkillIds) LearnSkill(id);
        foreach (int id in GameDataHub.Battle.PlayerRecord.GearWins) WeaponManager.Instance.Gear.FirstOrDefault(gear => gear.WeaponId == id)?.WinAgain();
        ReselectCount = GameDataHub.Battle.PlayerRecord.SkillChoiceValue;
        // Health comes after the skills, when all of them are in force again.
        BattleManager.PlayerState!.RestoreHp();
    }

    public void LearnSkill(int id)
    {
        // An id found in neither table is passed over silently. The sound belongs to supplies, and
        // needs both success and a battle in progress.
        if (Weapons.ContainsKey(id)) LearnWeapon(id, SkillSourceType.SkillLearn);
        else if (Supplies.ContainsKey(id) && LearnSupply(id) && BattleManager.State == BattleState.InGame) QevGame.Sound?.PlayUI(SupplySound, 1);
    }

    bool LearnWeapon(int id, SkillSourceType source)
    {
        if (!Weapons.TryGetValue(id, out var row))
        {
            GLog.LogError("Error: Could Not Find Weapon Data {0}", id);
            return false;
        }
        // Former levels of a weapon stay in _known, so a level cannot be learned twice and still
        // counts as a requirement for later ones.
        if (!_known.Add(id))
        {
            GLog.LogError("Error: Weapon Already Added{0}", id);
            return false;
        }
        var group = _weaponGroups[row.weapon_skill_id];
        // Set once for the group, so a starting weapon keeps the Equipment source, and with it the
        // main clip, when later levels are picked in battle.
        if (group.Source == SkillSourceType.None) group.Source = source;
        // Must come before SetCurrent: Replace acts only on an id that its group still holds, so
        // afterwards the old level would stay equipped.
        foreach (int former in row.limit_skill_active) Replace(former, group);
        group.SetCurrent(id);
        if (row.Quality >= EvolvedQuality) GameDataHub.User.Chapter.AddToBreakList(id);
        // The plain look has show id 0, so its picture number has to be tested as well.
        if (group.SkinShowId > 0 || group.GetSkin(id) > 0)
            BattleManager.BattleListener.Broadcast(BattleEvent.UpdateWeaponSkin, group.SkinShowId, group.GetSkin(id));
        Equip(row, group);
        if (!_learnedWeaponGroups.Contains(group.GroupId)) _learnedWeaponGroups.Add(group.GroupId);
        if (_isLoaded) _history.Add(id);
        return true;
    }

    /// <summary>A weapon gives way to its next level. An evolution may also use up one of another group.</summary>
    void Replace(int id, WeaponSkillGroup next)
    {
        // Limits such as 0 or -1, and levels that are no longer held, end here.
        if (!_known.Contains(id) || GetWeaponGroupOf(id) is not { } group || group.CurrentId != id) return;
        group.ClearCurrent();
        WeaponManager.Instance.RemoveWeapon(id);
        BattleManager.DpsMeter.PlayerRemoveWeapon(id);
        BattleManager.BattleListener.Broadcast(BattleEvent.WeaponRemove, id);
        // Within the same group the place is kept, as SetCurrent fills it again at once; a group
        // used up by another's evolution frees its place.
        if (group != next) _learnedWeaponGroups.Remove(group.GroupId);
    }

    void Equip(WeaponRow row, WeaponSkillGroup group)
    {
        WeaponClipState? clip = null;
        if (group.Source == SkillSourceType.Equipment)
        {
            // The player's own clip object is handed on from level to level, with just its two ids
            // rewritten here.
            clip = BattleManager.PlayerState!.MainWeaponClip;
            (clip.WeaponId, clip.WeaponSkillId) = (row.ID, row.weapon_skill_id);
        }
        WeaponManager.Instance.AddWeapon(row.ID, true, clip);
        BattleManager.DpsMeter.PlayerAddWeapon(row.ID);
        BattleManager.BattleListener.Broadcast(BattleEvent.WeaponAdd, row.ID, row.weapon_skill_id, clip != null);
    }

    bool LearnSupply(int id)
    {
        var row = Supplies[id];
        // Returns before _known and _history, so the same instant supply can be taken again and
        // again.
        if (_instantSupplies.Contains(id))
        {
            Use(row.Params);
            return true;
        }
        if (!_known.Add(id))
        {
            GLog.LogError("Error: Supply Already Added{0}", id);
            return false;
        }
        // SetCurrent hands back the level held until now, or -1 for a kind that is new, which
        // decides between adding and replacing below.
        int former = _supplyGroups[row.Supply_type].SetCurrent(id);
        if (_knownSupplyTypes.Add(row.Supply_type)) _learnedSupplyTypes.Add(row.Supply_type);
        if (_isLoaded) _history.Add(id);
        if (former == -1) SupplyManager.Instance.AddSupply(id);
        else
        {
            // Unlike with weapons, the old level is forgotten: going from 30011 to 30012 leaves
            // just 30012 in _known.
            _known.Remove(former);
            SupplyManager.Instance.ReplaceOrCreate(former, id);
        }
        BattleManager.NotifySupplyLearned();
        return true;
    }

    /// <summary>
    /// One row may carry both effects; an amount of zero or less is skipped.
    /// </summary>
    static void Use(JsonObject? effect)
    {
        if (effect.GetInt("GetGold") is > 0 and var gold) BattleManager.RewardState!.AddGold(gold, false, true);
        if (effect.GetFloat("HpRecoverPercent") is > 0 and var percent) BattleManager.PlayerState!.RecoverHp(percent, HealSource.Skill);
    }

    /// <summary>The worn equipment changes how its weapons look.</summary>
    void DressWeapon()
    {
        // Without a row for the equipment or for its look, the groups keep the skins they have.
        if (CsvAssistant.GetEquipCfgCsv().GetRowByKey(BattleManager.AvatarEquipId) is not { } equip) return;
        if (CsvAssistant.GetEquipAvatarCsv().GetRowByKey(equip.show_id) is not { } look) return;
        foreach (int id in equip.weapon_skill_id) GetWeaponGroupOf(id)?.SetSkin(equip.show_id, look.weaponResId, look.upgradeWeaponResId);
    }

    static Dictionary<int, WeaponRow> Weapons => ((WeaponCsvPlus)CsvAssistant.GetWeaponCsv()).WeaponDict;
    static Dictionary<int, SupplyRow> Supplies => ((SupplyCsvPlus)CsvAssistant.GetSupplyCsv()).SupplyDict;

    /// <summary>
    /// A missing group is made and added at the end, so groups stay in the order in which their
    /// first rows came.
    /// </summary>
    static T Get<T>(OrderedDictionary<int, T> groups, int id, Func<int, T> make)
    {
        if (!groups.TryGetValue(id, out var group)) groups.Add(id, group = make(id));
        return group;
    }
}
