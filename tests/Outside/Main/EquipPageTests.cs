/*
 * Drives the equipment page on the real main screen with a bag of 500 pieces: wearing, raising and
 * resetting them through the windows' own buttons. The constructor prepares the player first, then
 * opens the main screen and jumps to the page, and the tests start from there. A click sends its
 * request and the screen changes some steps later, so the tests step until the expected state is
 * there before they read it. Slot 0 holds the worn piece that they work on.
 */
using Brimwold.UI;
using Proto.Common;

namespace Brimwold.Game.Tests;

/// <summary>The page of the equipment with its windows, as the main screen shows it.</summary>
[Collection("Game")]
public sealed class EquipPageTests : NetTest
{
    const uint Gun = 3010401, Coat = 3020401;

    public EquipPageTests()
    {
        GameTemplates.Register();
        // The windows move only when they are updated, so both calls are hung on the frame update
        // before the main screen opens.
        App.Update += static () =>
        {
            QevGame.UI.OnUpdate(Time.Delta);
            QevGame.UI.LateUpdate(Time.Delta);
        };
        Prepare(state =>
        {
            // The kind changes with i % 6: i = 0 and i = 6 both give 3010401, i = 1 gives 3020401.
            // The rows run from 1001 to 1500, below the LastRowId of 2000.
            for (uint i = 0; i < 500; i++) state.Equipment.Add(new EquipmentDto { RowId = 1001 + i, EquipId = Gun + i % 6 * 10000, Level = 1 });
            // Row 1002 would be 3020401 by the rule above. As 3010403 it goes into the same slot
            // as the worn row 1001 and is the better of the two.
            state.Equipment.Single(piece => piece.RowId == 1002).EquipId = Gun + 2;
            state.Items.Add(new ItemDto { RowId = 999, ItemId = 31, Count = 12 });
            (state.Currency.Coins, state.LastRowId, state.Worn[0]) = (2000, 2000, 1001);
        });
        SystemUnlockStateManager.Instance.InitUnlockEntries();
        User.SetSystemUnlockMask(long.MaxValue);
        // Nothing greets him.
        LoginActivityManager.Instance.IsShown = true;
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eEquip);
        Steps(3);
    }

    static MainUIPageEquip Page => (MainUIPageEquip)Window<MainUIPanel>(WindowID.MainUIPanel).GetUIMainBase((int)MainPageType.eEquip)!;
    static EquipInfoUICtrl Info => Window<EquipInfoUICtrl>(WindowID.EquipInfoUIPanel);
    static EquipItemData Equipment(ulong rowId) => EquipManager.Instance.Equips[$"{rowId}"];
    static EquipItemData Shown(int position) => Page.EquipBGList[position].Ctrl.EquipData!;
    /// <summary>
    /// Cells can hold further EquipOneCtrl below them, so only direct children of the content are
    /// counted.
    /// </summary>
    static List<EquipOneCtrl> Bag => Page.EquipScrollView.GetContent().Node.AllBelow<EquipOneCtrl>().FindAll(cell => cell.Node.Parent == Page.EquipScrollView.GetContent().Node);

    static T Window<T>(WindowID id) where T : UIBase => QevGame.UI.TryGetUI(id, out var window) ? (T)window : throw new InvalidOperationException($"{id} is closed");

    [Fact]
    public void What_is_better_is_marked_compared_and_put_on()
    {
        var best = Bag.MaxBy(cell => cell.EquipData!.GetQuality())!;
        // Far fewer cells than the 500 pieces: the list makes them for what is in view, not for
        // the whole bag.
        Assert.True(best.RedCtrl!.Value == 1 && Bag.Count < 60);
        string attack = Page.TextAttack.Value;
        best.ChildButton.Click();
        Steps(30);
        var line = Info.Sheet.EquipInfoAttributeOne;
        // The difference is taken while the old piece is still worn; afterwards the total attack
        // has to have grown by just this number.
        int more = best.EquipData!.GetMainAttribute().Value - Shown(0).GetMainAttribute().Value;
        Assert.Equal((true, $"{more}"), (line.Change!.Active, line.TextChange!.Value));
        Info.ButtonWear.Click();
        Steps(90);
        Assert.Equal((1002UL, $"{int.Parse(attack) + more}"), (Shown(0).RowID, Page.TextAttack.Value));
        Compare();

        // The same button takes the piece off when the window was opened from the slot, which is
        // then empty.
        Page.EquipBGList[0].Get<ButtonCtrl>()!.Click();
        Steps(30);
        Info.ButtonWear.Click();
        Steps(90);
        Assert.False(Page.EquipBGList[0].Ctrl.Node.Active);
        Compare();
    }

    [Fact]
    public void Each_tap_raises_it_by_a_level_however_fast_they_come()
    {
        Page.EquipBGList[0].Get<ButtonCtrl>()!.Click();
        Steps(30);
        for (int level = 2; level <= 4; level++)
        {
            Info.ButtonUpgrade.Click();
            StepUntil(() => Shown(0).Level == level);
        }
        Compare();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Raised_and_reset_it_shows_what_the_server_knows_also_after_a_lost_answer(bool loses)
    {
        // The bag is scrolled down first, so that the check of the cell indexes below can tell
        // whether an upgrade throws it back to the top.
        Page.ScrollRectCtrl.Place = new(0, 5000);
        Page.EquipBGList[0].Get<ButtonCtrl>()!.Click();
        Steps(30);
        // When the one answer is lost, the server may already have raised the piece. The level
        // still has to end at 2, not 3.
        LostAnswers = loses ? 1 : 0;
        Info.ButtonUpgrade.Click();
        // What another finger touches at the same time does not count.
        Info.QuickUpgradeBtn.Click();
        StepUntil(() => Shown(0).Level == 2);
        Steps(30);
        Assert.DoesNotContain(Logged, static entry => entry.Text.Contains("RequestUpgradeEquip == Error"));
        // Of the 12 items the first level took 1, which leaves 11, and the next one costs 2.
        Assert.Equal(("Lv: 2/10", "11/2"), (Info.Sheet.Text_Level.Value, Info.CostScrollTextCtrl.Text.Value));
        // The bag below still shows the pieces at its place.
        Assert.InRange(Bag.Min(cell => cell.Index), 50, 200);
        LostAnswers = loses ? 1 : 0;
        Info.QuickUpgradeBtn.Click();
        StepUntil(() => Shown(0).Level == 6);
        Assert.Contains("<color", Info.CostScrollTextCtrl.Text.Value);
        Steps(30);
        // The cost is coloured by now, and this tap must change nothing: the level is still 6
        // below.
        Info.ButtonUpgrade.Click();
        Steps(30);
        Compare();
        Assert.Equal(6, Shown(0).Level);

        Info.ButtonBreakDown.Click();
        Steps(30);
        LostAnswers = loses ? 1 : 0;
        Window<EquipUIBreakDownCtrl>(WindowID.EquipBreakDownDialog).ButtonConfirm.Click();
        StepUntil(() => QevGame.UI.TryGetUI(WindowID.CommonRewardUIPanel, out _));
        Steps(30);
        // Except takes out the main screen and the currency bar. The dialog and the piece's own
        // window must have closed by themselves.
        Assert.Equal([WindowID.CommonRewardUIPanel], QevGame.UI.GetOpenIds().Except([WindowID.MainUIPanel, WindowID.Currency]));
        QevGame.UI.CloseUI(WindowID.CommonRewardUIPanel);
        Steps(200);
        // Everything spent comes back: the 2000 gold and 12 items are the amounts that the
        // constructor gave.
        Assert.Equal((1, 2000, 12), (Shown(0).Level, User.Info.Gold, ItemInventory.GetItemCount(31)));
        Compare();
    }
}
