/*
 * Plays the hero in place of a person. Each Step first answers open windows by way of Choose, then
 * every twelfth step sets a direction by way of FindWay. For that LookAround fills _dangers and
 * _things, and Judge scores places against both lists, so it has to run before any judging.
 * Choices of skills go through Worth, which adds luck to Taste.
 */
using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Balance;

/// <summary>An average player: he walks away from bodies and shots and towards what lies about, and likes skills that evolve.</summary>
/// <param name="care">1 is average, 0.3 somebody who plays his first evening, 0 one who only stands still and takes the first card.</param>
sealed class Bot(float care)
{
    /// <summary>Steps of the game between two thoughts.</summary>
    const int Reaction = 12;
    /// <summary>
    /// Directions 22.5 degrees apart; FindWay adds one more choice after them, standing still.
    /// </summary>
    const int Ways = 16;

    /// <summary>He follows those who stay beyond the reach of what he holds.</summary>
    const float Gun = 8, Blade = 3.5f;
    static readonly int[] Blades = [4, 34];

    /// <summary>
    /// The queries belong to the worlds that exist when the bot is made, so Arms makes it after
    /// entering the battle.
    /// </summary>
    readonly Query _enemies = BattleWorld.World.All.With<CEntityEnemy, Translation>().Without<CDestroyDelay>();
    readonly Query _shots = BattleWorld.World.All.With<CBulletEnemy, CBulletTransformData>();
    readonly Query _loot = ItemWorld.World.All.With<CItemMoveData, CId>();
    readonly List<(Vector3 Place, float Radius, float Speed, float Weight)> _dangers = [];
    readonly List<(Vector3 Place, float Worth)> _things = [];
    int _steps;
    /// <summary>
    /// In degrees, the last direction walked; FindWay prefers to keep to it so that he does not
    /// tremble between equal ways.
    /// </summary>
    float _heading;

    static BattlePlayerState Hero => BattleManager.PlayerState!;
    static SkillLearnManager Skills => BattleManager.SkillLearn!;

    public void Step(bool stays = false)
    {
        if (Hero.IsDead) return;
        // Comes before moving and runs at every step, even for one who stays, since an open window
        // must be answered anyway.
        Choose();
        if (stays) Hero.SetMoveDirection(default);
        else if (care > 0 && _steps++ % Reaction == 0) Hero.SetMoveDirection(FindWay());
    }

    /// <summary>The best of some ways, or to stay.</summary>
    Vector3 FindWay()
    {
        LookAround();
        const float courage = 4;
        // A single blade is enough to make him go close, even if he holds guns as well.
        float reach = Skills.GetLearnedWeaponGroupIds().Exists(group => Blades.Contains(group)) ? Blade : Gun;
        var enemy = FindTarget() - Hero.Position;
        // Within reach this is zero, and the pull towards the enemy drops out of the score.
        var target = enemy.Length() > reach ? enemy.Normalized() : default;
        float speed = Hero.Attributes.GetMoveSpeed(), best = float.MinValue;
        Vector3 chosen = default;
        for (int i = 0; i <= Ways; i++)
        {
            float angle = i * 360f / Ways;
            var way = i < Ways ? EcsMath.GetDirection(angle) : default;
            // Less care means more noise: a factor of .6 at care 1, but 2 at care .3. Care 0 never
            // gets here, so nothing is divided by zero. Going straight on gains .3, turning back
            // loses .3 and standing still loses .4.
            float score = .6f / care * Noise() + (i < Ways ? .3f * MathF.Cos((angle - _heading) * MathF.PI / 180) : -.4f);
            // Looks at where he would be after .35 and after .9 seconds; the later place counts
            // less. At care 1, walking straight at the target is worth 4.
            score += courage * care * Vector3.Dot(way, target) + Judge(Hero.Position + way * (speed * .35f), .35f) + .6f * Judge(Hero.Position + way * (speed * .9f), .9f);
            if (score <= best) continue;
            (best, chosen) = (score, way);
        }
        // Standing still keeps the old heading for the next thought.
        if (chosen != default) _heading = EcsMath.GetAngle(chosen);
        return chosen;
    }

    /// <summary>The boss, or else whoever is nearest.</summary>
    Vector3 FindTarget()
    {
        // The first boss found is taken, however far away; the nearest enemy counts only if there
        // is none.
        foreach (var enemy in _enemies)
            if (BattleWorld.World.Get<CId>(enemy).HasFlag(ComponentFlags.CBoss)) return BattleWorld.World.Get<Translation>(enemy).Value;
        return GoManager.NearestEnemyPos;
    }

    /// <param name="ahead">Seconds until he is there.</param>
    float Judge(Vector3 place, float ahead)
    {
        // If clamping moves the place by more than .1 it lies outside the arena, and 30 is more
        // than one ordinary danger costs in mere touch.
        float score = Vector3.Distance(Hero.ClampToArena(place), place) > .1f ? -30 : 0;
        foreach (var (danger, radius, speed, weight) in _dangers)
        {
            // Space left between the edges if the enemy comes nearer at .6 of its speed. At
            // distance 3, radius 1, speed 2 and .9 seconds ahead it is 3 − 1 − 1.08 = .92.
            float gap = Vector3.Distance(place, danger) - radius - speed * ahead * .6f;
            // Being touched costs 12 times a weight of 1 at gap 0, and 16 at gap −.5, so even
            // inside a crowd there is a better way out. At gap 1 the cost is down to about 2.3,
            // and from 4 on there is none.
            if (gap < .4f) score -= weight * (12 - 8 * gap);
            else if (gap < 4) score -= weight * 3 / MathF.Pow(gap + .2f, 1.5f);
        }
        // Worth fades with distance: a common item counts 1.4 underfoot and .7 at distance 1,
        // while a chest at distance 9 still counts 1.2.
        foreach (var (thing, worth) in _things) score += worth / (1 + Vector3.Distance(place, thing));
        return score;
    }

    void LookAround()
    {
        const float sight = 7, heavy = 3;
        const int seen = 6, treasure = 119, crate = 50001;
        var battle = BattleWorld.World;
        _dangers.Clear();
        foreach (var enemy in _enemies)
        {
            var place = battle.Get<Translation>(enemy).Value;
            // Crates do no harm to his plans: they are skipped like whatever is out of sight.
            if (Vector3.Distance(place, Hero.Position) > sight || battle.Get<CId>(enemy).EntityId == crate) continue;
            var property = battle.Get<CEntityProperty>(enemy).EntityStats;
            _dangers.Add((place, battle.Get<CEntityShapeData>(enemy).Radius + Hero.GetColliderRadius(), property.MoveSpeed,
                battle.Get<CId>(enemy).HasFlag(ComponentFlags.CElite | ComponentFlags.CBoss) ? heavy : 1));
        }
        // Shots go in with speed 0, so Judge weighs them where they are now and not where they
        // fly.
        foreach (var shot in _shots)
            if (battle.Get<CBulletTransformData>(shot).Position is var place && Vector3.Distance(place, Hero.Position) < sight)
                _dangers.Add((place, EcsMath.GetReach(battle.Get<CBulletShapeData>(shot)) + Hero.GetColliderRadius(), 0, 1));
        _things.Clear();
        foreach (var thing in _loot)
            if (ItemWorld.World.Get<CId>(thing).EntityId <= treasure) _things.Add((ItemWorld.World.Get<CItemMoveData>(thing).Position, 1.4f));
        // Sorted by distance so that the cut below keeps the six nearest. Chests are added only
        // afterwards, so they are neither cut nor bound to be near.
        _things.Sort((a, b) => Vector3.DistanceSquared(a.Place, Hero.Position).CompareTo(Vector3.DistanceSquared(b.Place, Hero.Position)));
        if (_things.Count > seen) _things.RemoveRange(seen, _things.Count - seen);
        // Nobody leaves a chest behind.
        foreach (var thing in _loot)
            if (ItemWorld.World.Get<CId>(thing).EntityId > treasure) _things.Add((ItemWorld.World.Get<CItemMoveData>(thing).Position, 12));
    }

    /// <summary>Answers what the game asks him, without waiting for its windows to move.</summary>
    void Choose()
    {
        if (QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out _))
        {
            // If there is nothing to learn the window is closed all the same, or it would stay
            // open.
            if (Skills.GetLevelUpLearnableSkills(3) is { Count: > 0 } offer) BattleManager.LearnSkill(offer.MaxBy(Worth));
            QevGame.UI.CloseUI(WindowID.InGameSkillLearn);
        }
        if (!QevGame.UI.TryGetUI(WindowID.InGameLottery, out var chest)) return;
        var (rewards, gold) = (InGameLotteryUICtrl.LotteryParam)chest.TransferData!;
        // A reward whose learned id is below 1 falls back on the one shown.
        foreach (var (shown, learned) in rewards) BattleManager.LearnSkill(learned < 1 ? shown : learned);
        if (gold > 0) BattleManager.RewardState!.AddGold(gold, true, true);
        QevGame.UI.CloseUI(WindowID.InGameLottery);
    }

    /// <summary>
    /// With care 0 all cards are worth 0 and MaxBy keeps the first. Otherwise luck adds up to 1.5
    /// at care 1 and up to 5 at care .3, enough to overturn most of Taste.
    /// </summary>
    float Worth(int id) => care > 0 ? Taste(id) + Rand.Unit() * 1.5f / care : 0;

    /// <summary>He goes on with what he has, and looks for what a weapon needs to evolve.</summary>
    static float Taste(int id)
    {
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(id) is { } weapon)
        {
            // Above anything the formulas below can give, so it is taken before ordinary cards
            // unless luck decides otherwise.
            if (weapon.Quality > 1) return 9;
            int level = id % 10;
            // Higher levels are worth more, to finish one weapon rather than start many: level 4
            // gives 5.0, or 6.0 if he already has the supply that evolves it.
            return level == 1 ? 3.4f : 3.4f + .4f * level + (Skills.GetLearnedSupplyIds().Exists(supply => Evolves(supply, weapon.weapon_skill_id)) ? 1 : 0);
        }
        // An id without a weapon row is taken for a supply. The first level of one that evolves a
        // held weapon gets 5.6, ahead of a new weapon at 3.4; any other gets 2.5.
        return id % 10 == 1 && Skills.GetLearnedWeaponGroupIds().Exists(group => Evolves(id, group)) ? 5.6f : 2.5f;
    }

    /// <summary>
    /// The id must have a row in the supply table; without one this throws.
    /// </summary>
    static bool Evolves(int supply, int group) => CsvAssistant.GetSupplyCsv().GetRowByKey(supply)!.EvoWeaponSkillId.Contains(group);

    /// <summary>Mostly between −1 and 1.</summary>
    static float Noise() => Rand.Unit() + Rand.Unit() + Rand.Unit() + Rand.Unit() - 2;
}
