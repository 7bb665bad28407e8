/*
 * Runs the merging page with real templates, tables and server. Open gives the player a set of
 * pieces, the first of them worn, and brings up the page. The tests then tap cells by row id and
 * read the places through Chosen, where the first entry is the piece that rises and the rest are
 * its materials. Taps need steps of the game between them, because pieces take time to reach their
 * places. Compare is called where a merge has changed the equipment.
 */
using System.Numerics;
using Brimwold.UI;
using Proto.Common;

namespace Brimwold.Game.Tests;

/// <summary>Merging, with the real templates, tables and server.</summary>
[Collection("Game")]
public sealed class CombineTests : NetTest
{
    /// <summary>
    /// The tests add the quality to these ids, and 10000 more leads to the next part: Coat is Gun +
    /// 10000.
    /// </summary>
    const uint Gun = 3010400, Coat = 3020400, RareGun = 3010500;

    public CombineTests()
    {
        GameTemplates.Register();
        // The page needs both calls in every frame, for its motion and for what is done late.
        App.Update += static () =>
        {
            QevGame.UI.OnUpdate(Time.Delta);
            QevGame.UI.LateUpdate(Time.Delta);
        };
    }

    static EquipManager Store => EquipManager.Instance;
    static EquipCombineUIPanelCtrl Page => Window<EquipCombineUIPanelCtrl>(WindowID.EquipCombineUIPanel);
    /// <summary>
    /// An empty place reads as 0, so the length tells how many pieces a merge takes: [1, 0] needs
    /// one material, [5, 7, 0] two.
    /// </summary>
    static List<ulong> Chosen => Page.CombineParent.ChooseList.ConvertAll(place => place.Entry?.RowId ?? 0);

    static T Window<T>(WindowID id) where T : UIBase => QevGame.UI.TryGetUI(id, out var window) ? (T)window : throw new InvalidOperationException($"{id} is closed");

    [Fact]
    public void Only_what_fits_is_placed_and_a_tap_takes_it_back()
    {
        Open((1, Gun + 6, 1), (2, Coat + 5, 1), (3, RareGun + 5, 1), (4, Gun + 15, 1), (5, Gun + 1, 1), (6, Gun + 1, 2), (7, Gun + 1, 1), (8, RareGun + 1, 1));
        // It cannot rise any further.
        Tap(4);
        Assert.Empty(Chosen);
        Tap(1);
        Assert.Equal([1, 0], Chosen);
        // A coat does not fit a gun, so its button is off and the tap on it changes nothing.
        Assert.False(Cell(2).CombineButton.Enabled);
        Tap(2);
        Tap(3);
        Assert.Equal([1, 3], Chosen);
        Assert.True(Page.ButtonCombine.Node.Active);
        Tap(3);
        Assert.Equal([1, 0], Chosen);
        Assert.False(Page.ButtonCombine.Node.Active);
        // Tapping the rising piece itself empties its place as well.
        Tap(1);
        Assert.Empty(Chosen);

        // White pieces rise by their like alone.
        Tap(5);
        Tap(8);
        Tap(7);
        Assert.Equal([5, 7, 0], Chosen);
        Tap(6);
        Assert.Equal([5, 7, 6], Chosen);
        // What was chosen is gone with the next login.
        Change(player => player.Equipment.RemoveAt(6));
        // Index 6 held the piece with row id 7, one of the three chosen. After the login the whole
        // choice is empty, not just that place.
        LogIn();
        Steps(3);
        Assert.Empty(Chosen);
    }

    [Fact]
    public void Two_pieces_that_are_tapped_at_once_leave_one_that_rises()
    {
        Open((1, Gun + 1, 1), (2, Coat + 1, 1));
        Logged = [];
        // No steps follow this click, so the next tap comes while the first piece is still on its
        // way. The later one wins, and the mask must not be left on.
        Cell(1).CombineButton.Click();
        Tap(2);
        Assert.Equal([2, 0, 0], Chosen);
        Assert.DoesNotContain(Logged, static entry => entry.Kind >= LogKind.Error);
        Assert.False(Page.MaskParent.Active);
    }

    [Fact]
    public void The_next_piece_can_be_tapped_as_soon_as_it_lies_where_the_last_one_was()
    {
        Open([.. Enumerable.Range(1, 10).Select(static i => ((uint)i, Gun + 1, 1u))]);
        // The place is remembered and not looked up again: after the first press another piece has
        // moved there, and the second press must take that one. The pause of 20 steps is half of
        // that in Tap.
        var place = PlaceOf(3);
        for (int i = 0; i < 2; i++) Press(place, 3, 20);
        Steps(40);
        Assert.Equal((3ul, 2), (Chosen[0], Chosen.Count(static piece => piece != 0)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_rare_material_is_asked_for_and_what_was_spent_on_it_comes_back(bool loses)
    {
        Open((1, Gun + 6, 8), (3, RareGun + 5, 4));
        Tap(1);
        Tap(3);
        Page.ButtonCombine.Click();
        Steps(30);
        // Set after the question has appeared, so that the lost answer is that of the merge. The
        // result must be the same as without the loss.
        LostAnswers = loses ? 1 : 0;
        Window<PopCommonUIPanelCtrl>(WindowID.PopCommon).Button_Sure.Click();
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.EquipCombineUpUIPanel, out _));
        // One piece of the next quality is left. It keeps the level 8 of the piece that rose.
        var (_, piece) = Assert.Single(Store.Equips);
        Assert.Equal(((int)Gun + 7, 8, 0), (piece.EquipID, piece.Level, piece.WearPos));
        var result = Window<EquipCombineUpUIPanelCtrl>(WindowID.EquipCombineUpUIPanel);
        Assert.Equal((piece.EquipID, piece.Level), (result.m_middleEquip.EquipData!.EquipID, result.m_middleEquip.EquipData.Level));
        // The back key means the result, not the page below it.
        QevGame.UI.HandleBackButton();
        // The first back key comes before the result can be closed and must not close the page
        // below; the second one closes the result and leads to the rewards.
        StepUntil(() => result.ButtonClose.child.Active);
        QevGame.UI.HandleBackButton();
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.CommonRewardUIPanel, out _));
        QevGame.UI.CloseUI(WindowID.CommonRewardUIPanel);
        Steps(200);
        // Open set the coins to 0, so whatever is there now came back from the material's level.
        Assert.True(User.Info.Gold > 0);
        Assert.Empty(Chosen);
        Compare();
    }

    [Fact]
    public void All_at_once_shows_the_best_first_and_can_be_scrolled_back()
    {
        // Sixty guns in groups of three spread over five parts, twelve to a part: rows 1 to 3 are
        // part 1, rows 4 to 6 part 2, and row 16 starts again with part 1. Row 61 has no partner.
        Open([.. Enumerable.Range(0, 60).Select(i => ((uint)i + 1, Gun + 1 + (uint)(i / 3 % 5 * 10000), 1u)), (61, Gun + 5, 1)]);
        Page.ButtonCombineAll.Click();
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.EquipCombineAllUpUIPanel, out _));
        var result = Window<EquipAllCombineUpUIPanelCtrl>(WindowID.EquipCombineAllUpUIPanel);
        StepUntil(() => result.tapToCloseCtrl.child.Active);
        var shown = result.EquipsIconParent.Node.AllBelow<RewardItemCtrl>().Select(cell => EquipItemDataUtils.GetQuality(cell.RewardData!.DropId)).ToList();
        // Row 61 was not merged, so it is in the store but not among the results.
        Assert.Equal(Store.Equips.Count - 1, shown.Count);
        Assert.Equal(shown.OrderDescending(), shown);
        Steps(30);
        var view = result.EquipsIconParent.Node.Parent!.Get<ScrollView>()!;
        // The list has run down to its end by itself, within 30 units.
        Assert.Equal(view.Reach.Y, view.Place.Y, 30f);
        QevGame.UI.CloseUI(WindowID.EquipCombineAllUpUIPanel);
        Steps(30);
        Compare();
    }

    [Fact]
    public void What_the_hero_wears_is_offered_as_the_last_material()
    {
        Open((1, Gun + 1, 5), (2, Gun + 1, 1), (3, Gun + 1, 1), (4, Gun + 1, 1));
        Tap(2);
        // The worn piece must lie furthest to the right of the three that fit, though it has the
        // lowest row id.
        Assert.Equal(1UL, new ulong[] { 1, 3, 4 }.MaxBy(piece => PlaceOf(piece).X));
    }

    /// <summary>The first piece is worn.</summary>
    void Open(params (uint RowId, uint EquipId, uint Level)[] pieces)
    {
        // The equipment is replaced before the page opens. The last row id of 100 lies above all
        // ids the tests use, so new pieces cannot collide with them.
        Prepare(state =>
        {
            state.Equipment.Clear();
            foreach (var (rowId, equipId, level) in pieces) state.Equipment.Add(new EquipmentDto { RowId = rowId, EquipId = equipId, Level = level });
            (state.LastRowId, state.Currency.Coins) = (100, 0);
            state.Worn[0] = pieces[0].RowId;
        });
        QevGame.UI.OpenUI(WindowID.EquipCombineUIPanel);
        Steps(30);
    }

    /// <summary>
    /// Searches the cells that are on the screen now and skips inactive ones, whose entry does not
    /// count. First throws if the piece has no visible cell.
    /// </summary>
    static EquipCombineOneCtrl Cell(ulong rowId) => Scene.All<EquipOneCellCtrl>().SelectMany(row => row.oneCtrlList).First(cell => cell.Child.Active && cell.Entry?.RowId == rowId);

    static Vector2 PlaceOf(ulong rowId) => GameUtils.GetWorldRect(Cell(rowId).CombineButton.Node.Box!).Center;

    /// <summary>As a finger does it, and then a pause.</summary>
    static void Press(Vector2 place, int hold, int pause)
    {
        Input.PointerDown(1, place);
        Steps(hold);
        Input.PointerUp(1, place);
        Steps(pause);
    }

    static void Tap(ulong rowId)
    {
        // Clicks the button directly, without a pointer, and gives the piece 40 steps to arrive.
        Cell(rowId).CombineButton.Click();
        Steps(40);
    }
}
