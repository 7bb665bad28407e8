/*
 * Checks the rows of the Entity table against each other, and against the behaviours, figures and
 * weapon numbers they lead to. Every public method stands alone and hands out a Problem for each
 * broken rule only while a caller enumerates it. Values come from CsvAssistant, but Wrong looks up
 * the written row in TableSources, so the tables must be read and loaded before anybody
 * enumerates. Figures looks at rows with a SpinId and Muzzles at rows without one.
 */
using Brimwold.Engine;
using static Brimwold.Content.TableSources;

namespace Brimwold.Content;

/// <summary>What the battle takes for granted of monsters.</summary>
static class MonsterChecks
{
    /// <summary>What a behaviour plays besides Move and Death.</summary>
    static readonly Dictionary<int, string> Animations = new()
    {
        [30004] = "Jump Atk01_1 Atk01_2 Atk01_3 Atk01_4 Atk01_5 Atk02 Move_NoHead Death_NoHead",
        [30005] = "Bullet_02 Bullet_Death",
        [30017] = "Jump Atk01_1 Atk01_2 Atk01_3 Atk01_4 Atk01_5",
        [30021] = "Jump Atk01 Atk01_1 Atk01_2 Atk01_3 Atk01_4 Atk01_5",
        [30026] = "Jump Atk02 Move_NoHead Death_NoHead",
        [30027] = "Bullet_02 Bullet_Death",
        [30028] = "Bullet_01 Bullet_Death",
        [30033] = "Move01 Skill01 Skill01_1 Skill01_2 Skill01_3",
        [30034] = "Move01 Skill01 Skill02",
        [30035] = "Move01 Skill01 Skill02",
        [30038] = "Skill01",
        [30039] = "Skill01",
        [30040] = "Skill01",
        [30047] = "Skill01",
        [30048] = "Skill01 Skill01_1 Skill02_1 Skill02_2",
        [30050] = "Skill01 Skill02",
    };

    static List<EntityRow> Entities => CsvAssistant.GetEntityCsv().GetTable();

    public static IEnumerable<Problem> Movement()
    {
        // The first row of rank Hero sets the measure; a table without one throws here. With a
        // hero at 10, a monster at 10 is reported and one at 11 passes.
        int hero = Entities.Find(static row => row.Rank == EntityRank.Hero)!.NavmeshPriority;
        foreach (var row in Entities)
            if (row.Rank is EntityRank.Wall or EntityRank.ItemBox)
            {
                if (row.MoveSpeed != 0 || row.ControllerId != 0) yield return Wrong("Entity", row.ID, "MoveSpeed", "walls and boxes stand still, without a behaviour");
            }
            else
            {
                if (row.MoveSpeed > row.MoveSpeedLimit) yield return Wrong("Entity", row.ID, "MoveSpeedLimit", "is below its speed");
                // Other rows of rank Hero are left out, since the hero's own number would fail the
                // comparison with itself.
                if (row.Rank != EntityRank.Hero && row.NavmeshPriority <= hero) yield return Wrong("Entity", row.ID, "NavmeshPriority", "would push the hero about");
            }
    }

    /// <summary>
    /// A ControllerId of 0 means no behaviour and passes. Any other must make Create return an
    /// object, so a new behaviour has to be known there before a row may name it.
    /// </summary>
    public static IEnumerable<Problem> Behaviours() =>
        from row in Entities
        where row.ControllerId > 0 && MonsterControllers.Create(row.ControllerId) == null
        select Wrong("Entity", row.ID, "ControllerId", $"no class in MonsterControllers belongs to {row.ControllerId}");

    /// <summary>A boss has walls around him, and a turret a place to stand.</summary>
    public static IEnumerable<Problem> Arenas()
    {
        foreach (var row in Entities)
        {
            // A BlockID without a row gives null, which is not Wall either, so a missing wall and
            // a row of the wrong rank are both reported.
            if (row.Rank == EntityRank.Boss && CsvAssistant.GetEntityCsv().GetRowByKey(row.BlockID)?.Rank != EntityRank.Wall) yield return Wrong("Entity", row.ID, "BlockID", "a boss needs walls around him");
            if (row.ControllerId is 30036 or 30037 && row.BlockRange1.Length == 0) yield return Wrong("Entity", row.ID, "BlockRange1", "a turret needs an arena");
        }
    }

    /// <summary>When a monster dies, the shots of its weapons vanish, whoever fired them.</summary>
    public static IEnumerable<Problem> OwnWeapons()
    {
        const int stomp = 50009;
        // Maps a weapon to the first monster that names it. If monsters 1 and 2 both name weapon
        // 7, TryAdd keeps 1 and the problem is told of 2. Distinct lets one monster name a weapon
        // under several keys, and the stomp may be shared.
        var owners = new Dictionary<int, int>();
        foreach (var row in Entities)
            foreach (int weapon in row.ControllerParam.Where(entry => entry.Key.Contains("Weapon")).Select(entry => entry.Value!.ToInt()).Distinct())
                if (weapon != stomp && !owners.TryAdd(weapon, row.ID)) yield return Wrong("Entity", row.ID, "ControllerParam", $"weapon {weapon} belongs to {owners[weapon]}");
    }

    /// <summary>Figures can play what their behaviour asks of them.</summary>
    public static IEnumerable<Problem> Figures() =>
        from row in Entities
        where row.SpinId != 0
        let path = CsvAssistant.GetResourcesCsv().GetRowByKey(row.SpinId)!.Path
        let figure = Assets.Load<Skeleton>(path)
        from name in $"{(row.Rank == EntityRank.BossCopy ? "" : "Move Death")} {Animations.GetValueOrDefault(row.ControllerId)}".Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where figure?.Clips.Find(name) == null
        select Wrong("Entity", row.ID, "SpinId", $"{path} has no animation {name}");

    /// <summary>One of the crowd shoots from where its figure has the muzzle.</summary>
    public static IEnumerable<Problem> Muzzles()
    {
        foreach (var row in Entities)
        {
            // Only the first entry of WeaponId counts: an empty list or a first entry of 0 means
            // there is no muzzle to check.
            if (row.SpinId != 0 || row.Rank == EntityRank.Hero || row.WeaponId is not [> 0, ..]) continue;
            string path = CsvAssistant.GetResourcesCsv().GetRowByKey(row.MatResourceId)!.Path;
            if (Assets.Load<Skeleton>(path) is not { } figure) continue;
            // "is var" matches whatever IndexOf returns; it only names the index, which is used
            // again below to find the bone.
            if (figure.IndexOf("muzzle") is var bone && bone < 0)
            {
                yield return Wrong("Entity", row.ID, "WeaponId", $"{path} has no bone \"muzzle\", from which its shots leave");
                continue;
            }
            // The joint is brought to world units, the measure of FirePosOffset.
            var place = figure.Bones[bone].Joint / FigureView.WorldUnit;
            // Shots are drawn above the ground over which they fly.
            float x = place.X, z = -place.Y - BulletView.Height / row.Scale;
            // The offset must have exactly two numbers, each within .02 of the muzzle. The message
            // rounds to two decimals, at most .005 off, so the numbers it prints pass when they
            // are copied into the row.
            if (row.FirePosOffset is not [var rowX, var rowZ] || MathF.Max(MathF.Abs(rowX - x), MathF.Abs(rowZ - z)) > .02f)
                yield return Wrong("Entity", row.ID, "FirePosOffset", $"must be {x:0.##}|{z:0.##}, where {path} has its muzzle");
        }
    }
}
