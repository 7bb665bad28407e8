/*
 * Unlocks talents one after another along two separate lines. The player stores just the last id
 * of each line, from which Upgrade finds the next row and Count the number unlocked.
 */
using Proto.Talent;

namespace Brimwold.Server;

static class Talents
{
    /// <summary>Ids of the two lines begin behind these numbers.</summary>
    const uint Ordinary = 1000, Advanced = 2000;

    public static TalentUpgradeResponse Upgrade(Visit visit, TalentUpgradeRequest request)
    {
        var player = visit.Player;
        // A player without talents has a smaller number than the line's base, so Max lifts it: 0
        // becomes 1000 and the next is 1001, while 1004 leads to 1005.
        uint next = 1 + (request.IsAdvanced ? Math.Max(player.TalentAdvanced, Advanced) : Math.Max(player.TalentOrdinary, Ordinary));
        var row = visit.Table<TalentCsv>().Find((int)next);
        Refusal.Unless(player.Level.Level >= row.LevelLimit, Code.LevelOrStamina);
        Purse.Pay(visit, (uint)row.NeedItem, row.ItemNum);
        if (request.IsAdvanced) player.TalentAdvanced = next;
        else player.TalentOrdinary = next;
        return new() { TalentOrdinary = player.TalentOrdinary, TalentAdvanced = player.TalentAdvanced };
    }

    /// <summary>How many talents of a line are unlocked.</summary>
    public static uint Count(uint last) => last % 1000;
}
