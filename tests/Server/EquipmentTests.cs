/*
 * Sends equipment and talent requests to a test server and checks what the player holds
 * afterwards. Each test first writes its own pieces, items and coins into the player's state, so
 * the row numbers in the requests are the ones chosen there. Refused requests stand between
 * accepted ones, and the later checks depend on their having changed nothing.
 */
using Proto.Common;
using Proto.Equip;
using Proto.Talent;

namespace Brimwold.Server.Tests;

public class EquipmentTests
{
    const uint Bat = 3010401, Coat = 3020401, Pattern = 31;

    [Fact]
    public void AnUpgradeCostsGoldAndPatternsAndAResetGivesThemBack()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state =>
        {
            state.Equipment.Add(new EquipmentDto { RowId = 901, EquipId = Bat, Level = 1 });
            state.Items.Add(new ItemDto { RowId = 902, ItemId = Pattern, Count = 1000 });
            state.Currency.Coins = 1_000_000;
        });
        player.Ask<EquipUpgradeResponse>(new EquipUpgradeRequest { RowId = 901, Count = 8 });
        Assert.Equal(9U, player.Equipment[901].Level);
        Assert.True(player.Currency.Coins < 1_000_000 && player.Count(Pattern) < 1000);
        player.Refused(Code.HighestLevel, new EquipUpgradeRequest { RowId = 901, Count = 2 });
        // In 32 bits, 9 + uint.MaxValue wraps round to 8, which would pass for a level below the
        // limit. It has to be refused just like 9 + 2 = 11.
        player.Refused(Code.HighestLevel, new EquipUpgradeRequest { RowId = 901, Count = uint.MaxValue });
        player.Refused(Code.EquipmentUnknown, new EquipUpgradeRequest { RowId = 5, Count = 1 });
        player.LogIn();

        player.Ask<EquipLevelResetResponse>(new EquipLevelResetRequest { RowIds = { 901 } });
        // These are the exact starting amounts, so the reset must pay back all that eight steps
        // cost, and the refused upgrades must have cost nothing.
        Assert.Equal((1U, 1_000_000U, 1000U), (player.Equipment[901].Level, player.Currency.Coins, player.Count(Pattern)));
        // A piece at level 1 has nothing to give back, so a second reset cannot pay twice.
        player.Refused(Code.Parameters, new EquipLevelResetRequest { RowIds = { 901 } });
        player.LogIn();
    }

    [Fact]
    public void MergedPiecesRiseAndTheirMaterialsAreGone()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state =>
        {
            state.Equipment.AddRange(Enumerable.Range(901, 9).Select(row => new EquipmentDto { RowId = (ulong)row, EquipId = Bat, Level = 1 }));
            // Row 902 is both levelled and worn. Using it up must therefore pay its levels back
            // and also clear its position, which the last checks look at.
            state.Equipment.Single(piece => piece.RowId == 902).Level = 5;
            state.Equipment.Add(new EquipmentDto { RowId = 950, EquipId = Coat, Level = 1 });
            state.Worn[0] = 902;
        });
        // Three different rules are broken here: a coat among bats, two pieces instead of three,
        // and one row named twice.
        player.Refused(Code.Equipment, Merge([901, 902, 950]));
        player.Refused(Code.Equipment, Merge([901, 902]));
        player.Refused(Code.Parameters, Merge([901, 902, 902]));
        // The last merge uses what the first three made.
        var answer = player.Ask<EquipComposeResponse>(Merge([901, 902, 903], [904, 905, 906], [907, 908, 909], [901, 904, 907]));
        // The first row of a group stays and rises, the others go, listed group by group. The last
        // group uses up 904 and 907, so of nine bats only 901 is left, raised twice to Bat + 2.
        Assert.Equal([902, 903, 905, 906, 908, 909, 904, 907], answer.DelEquipRowIds);
        Assert.Equal((901UL, Bat + 2), (answer.CommonData.Equipment.Single().RowId, answer.CommonData.Equipment.Single().EquipId));
        Assert.Equal(8, answer.CommonData.DeleteEquipIds.Count);
        // The levels of a used piece are paid back.
        Assert.Equal([ItemId.Gold, Pattern], player.Rewards.Select(reward => reward.ConfigId));
        foreach (ulong row in answer.DelEquipRowIds) player.Equipment.Remove(row);
        Assert.Equal(0UL, player.LogIn().WearEquipRowIds[0]);
    }

    [Fact]
    public void EveryPositionTakesItsOwnPart()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => state.Equipment.AddRange([new() { RowId = 901, EquipId = Bat, Level = 1 }, new() { RowId = 902, EquipId = Coat, Level = 1 }]));
        // The place in the list decides: a coat in the first position is refused, though the
        // player owns it. All six positions must be sent, with 0 for an empty one.
        player.Refused(Code.EquipmentUnknown, new EquipWearRequest { RowIds = { 902, 901, 0, 0, 0, 0 } });
        player.Refused(Code.Parameters, new EquipWearRequest { RowIds = { 901 } });
        player.Ask<EquipWearResponse>(new EquipWearRequest { RowIds = { 901, 902, 0, 0, 0, 0 } });
        Assert.Equal([901, 902, 0, 0, 0, 0], player.LogIn().WearEquipRowIds);
    }

    [Fact]
    public void TalentsAreLearnedInOrder()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server, state => (state.Level.Level, state.Currency.Coins) = (2, 1_000_000));
        TalentUpgradeResponse Learn() => player.Ask<TalentUpgradeResponse>(new TalentUpgradeRequest());
        // The parts of a tuple are evaluated from left to right, so the login already sees the
        // talent just learned.
        Assert.Equal((1001U, 0U), (Learn().TalentOrdinary, player.LogIn().TalentAdvanced));
        Assert.Equal(1002U, Learn().TalentOrdinary);
        player.Refused(Code.Items, new TalentUpgradeRequest { IsAdvanced = true });
        // Learns until the first refusal. The coins must outlast the talents open at level 2, or
        // the next check would meet another code.
        while (player.Send(new TalentUpgradeRequest()) is { Code: 0 }) { }
        player.Refused(Code.LevelOrStamina, new TalentUpgradeRequest());
        player.LogIn();
    }

    static EquipComposeRequest Merge(params ulong[][] groups) => new() { ComposeData = { groups.Select(rows => new EquipComposeData { RowIds = { rows } }) } };
}
