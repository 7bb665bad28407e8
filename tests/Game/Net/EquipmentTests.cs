/*
 * Runs wearing, upgrading, merging and resetting of equipment through EquipManager and compares
 * the game with the server along the way. The constructor prepares the same stock for each test:
 * ten guns and a coat beside the piece the player already owns, with gold and patterns to spend.
 * Three tests leave the plain way: the game is reopened without a login, a wear request is lost,
 * or the game gives a piece before the server does.
 */
using Proto.Common;
using Proto.Equip;

namespace Brimwold.Game.Tests;

/// <summary>What the player does with his equipment, with the game's own server.</summary>
[Collection("Game")]
public sealed class EquipmentTests : NetTest
{
    const int Gun = 3010401, Coat = 3020401, GunPattern = 31;
    /// <summary>
    /// Row of the piece the player has from the start, and the first of the ten guns.
    /// </summary>
    const ulong Own = 1, First = 901;

    static EquipManager Equipment => EquipManager.Instance;

    public EquipmentTests() => Prepare(state =>
    {
        for (ulong row = First; row < First + 10; row++) state.Equipment.Add(new EquipmentDto { RowId = row, EquipId = Gun, Level = 1 });
        state.Equipment.Add(new EquipmentDto { RowId = First + 10, EquipId = Coat, Level = 1 });
        state.Items.Add(new ItemDto { RowId = 999, ItemId = GunPattern, Count = 1000 });
        (state.Currency.Coins, state.LastRowId) = (1_000_000, 1000);
    });

    [Fact]
    public void Game_and_server_agree_on_every_piece_at_every_step()
    {
        Wear(0, First);
        Wear(1, First + 10);
        Upgrade(First, 4);
        Upgrade(First + 1, 2);

        // The worn piece rises by one with levels, which are paid back.
        int gold = User.Info.Gold;
        bool heldAll = false;
        // The first callback comes while all 12 pieces are still there: 1 own, 10 guns and 1 coat.
        Do<EquipComposeResponse>((done, failed) => Equipment.RequestComposeEquip([First, First + 1, First + 2], _ => heldAll = Equipment.Equips.Count == 12, done, failed));
        Assert.True(heldAll && User.Info.Gold > gold);
        Assert.Equal((Gun + 1, 5, 0), Tell(First));
        Compare();

        // Six of seven are merged, and the worn one is among them.
        Wear(0, First + 4);
        // Rows First+3 to First+9 make two groups, kept as First+3 and First+6, and First+9 is
        // left over. The worn First+4 is used up, so only the coat's position 1 stays filled.
        Do<EquipComposeResponse>((done, failed) => Equipment.RequestComposeEquipAll([.. Enumerable.Range(3, 7).Select(i => First + (ulong)i)], null, done, failed));
        Assert.Equal([Own, First, First + 3, First + 6, First + 9, First + 10], Equipment.Equips.Values.Select(piece => piece.RowID).Order());
        Assert.Equal([1], Equipment.GetWornEquips().Keys);
        Compare();

        Wear(0, First);
        Do<EquipLevelResetResponse>((done, failed) => Equipment.RequestEquipLevelReset([First], done, failed));
        Assert.Equal((Gun + 1, 1, 0), Tell(First));
        // Gold and patterns are back at their first amounts, so merging and reset together have
        // repaid every level.
        Assert.Equal((1_000_000, 1000), (User.Info.Gold, ItemInventory.GetItemCount(GunPattern)));
        Compare();
        Equipment.TakeOffEquipAt(0);
        Compare();

        // What the server does not allow changes nothing.
        PBErrorMsg? error = null;
        Equipment.RequestUpgradeEquip(First, 1000, null, e => error = e);
        StepUntil(() => error != null);
        Assert.Equal(302, error!.Code);
        Compare();
    }

    [Fact]
    public void Without_the_server_the_equipment_is_as_it_was_last()
    {
        Wear(0, First);
        Upgrade(First, 4);
        // No login follows, so what is told comes from what the game itself has kept.
        Open();
        Assert.Equal((Gun, 5, 0), Tell(First));
    }

    [Fact]
    public void What_is_worn_stays_when_the_server_did_not_hear_of_it()
    {
        // The request never arrives; IsAhead then stays set until the server has been told after
        // the login.
        Way = _ => throw new HttpRequestException("no way");
        Equipment.WearEquipTo(0, $"{First}");
        Steps(5);
        Way = _ => null;
        Open();
        LogIn();
        Assert.Equal((Gun, 1, 0), Tell(First));
        StepUntil(() => !Equipment.WearInfo.IsAhead);
        Compare();
    }

    [Fact]
    public void Three_hundred_pieces_are_merged_at_once()
    {
        // i % 2 picks gun or coat and i % 3 one of three ids of it, which makes 50 pieces of each
        // of the six kinds.
        Change(state => state.Equipment.AddRange(Enumerable.Range(0, 300).Select(i => new EquipmentDto { RowId = 2000 + (ulong)i, EquipId = (uint)(Gun + i % 2 * 10000 + i % 3), Level = 1 })));
        LogIn();
        Wear(0, 2000);
        Do<EquipComposeResponse>((done, failed) => Equipment.RequestComposeEquipAll(Equipment.GetComposeAllRowIds(), null, done, failed));
        Assert.True(Equipment.Equips.Count < 60 && Equipment.GetWornEquips().ContainsKey(0));
        Compare();
    }

    [Fact]
    public void What_the_game_gave_by_itself_becomes_what_the_server_gave()
    {
        Equipment.AddNewEquip(new() { UniqueId = "found", EquipID = Coat });
        Equipment.WearEquipTo(1, "found");
        var mode = GameDataHub.Mode;
        mode.SetMode(GameMode.MainMission, 1, isResume: false);
        mode.GameOverResult.ServerRewards = [new(Coat, 1)];
        BrimwoldNetwork.DoGameEnd();
        StepUntil(() => !HttpNetManager.Instance.IfCacheSyncing);
        Assert.False(Equipment.TryGetEquip("found", out _));
        // LastRowId was 1000, so the piece from the server has row 1001, and it takes over the
        // position of the one it replaces.
        Assert.Equal((Coat, 1, 1), Tell(1001));
        Compare();
    }

    static void Wear(int position, ulong rowId)
    {
        Equipment.WearEquipTo(position, $"{rowId}");
        Compare();
    }

    static void Upgrade(ulong rowId, int count)
    {
        int level = Equipment.Equips[$"{rowId}"].Level + count;
        // The level is checked twice: in the answer, and in the game's own list once the answer is
        // handled.
        Do<EquipOneInfo?>((done, failed) => Equipment.RequestUpgradeEquip(rowId, count, one =>
        {
            Assert.Equal(level, one!.Level);
            done(one);
        }, failed));
        Assert.Equal(level, Equipment.Equips[$"{rowId}"].Level);
        Compare();
    }

    static (int, int, int) Tell(ulong rowId) => Equipment.Equips[$"{rowId}"] is var piece ? (piece.EquipID, piece.Level, piece.WearPos) : default;
}
