using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>The windows of the main screen: how long the player waits for one, and whether the longest list runs smoothly.</summary>
static class Windows
{
    const int Entries = 1000, Passes = 4, FramesOfPass = 240;

    static readonly WindowID[] All =
    [
        WindowID.SettingUIPanel, WindowID.MailUIPanel, WindowID.KnapsackPanel, WindowID.PersonalSettingsPanel, WindowID.MissionBoxPanel,
        WindowID.OfflineEarningsUIPanel, WindowID.QuickEarningsUIPanel, WindowID.DailyMissionPanel, WindowID.LanguageUIPanel,
    ];

    /// <summary>The slowest of all windows, made and drawn for the first time in a game: of some games the best, as other programs only slow it down.</summary>
    public static Figure MeasureOpening()
    {
        var best = All.ToDictionary(static id => id, static _ => double.MaxValue);
        for (int game = 0; game < Passes; game++)
        {
            MainScreen.Enter("wait 1");
            foreach (var id in All)
            {
                best[id] = Math.Min(best[id], Frames.Cost(() => QevGame.UI.OpenUI(id)) + Frames.Next());
                QevGame.UI.CloseUI(id);
                Frames.Next();
                // No hand is faster, and the game uses the time.
                Thread.Sleep(200);
            }
            App.Stop();
        }
        return new("window", best.Values.Max(), 50);
    }

    /// <summary>The slowest frame on the way through a full bag; the best of some passes, since other programs can only slow it down.</summary>
    public static Figure MeasureList()
    {
        MainScreen.Enter("wait 1");
        int[] kinds = [.. CsvAssistant.GetItemCsv().GetTable().Select(row => row.id).Where(id => CommonItemDataUtil.GetItemType(id) != ItemType.eCurrency)];
        for (int i = 0; i < Entries; i++) GameDataHub.User.Items.Items.Add(new(kinds[i % kinds.Length], 1 + i));
        QevGame.UI.OpenUI(WindowID.KnapsackPanel);
        QevGame.UI.TryGetUI(WindowID.KnapsackPanel, out var bag);
        double slowest = ScrollThrough(((KnapsackPanelCtrl)bag!).Scroller.scrollRect);
        App.Stop();
        return new("list-frame", slowest, 16.7);
    }

    public static double ScrollThrough(ScrollView list) => Enumerable.Range(0, Passes).Min(_ => Enumerable.Range(0, FramesOfPass).Max(frame =>
    {
        list.Position = new(0, 1 - (float)frame / FramesOfPass);
        return Frames.Next();
    }));
}
