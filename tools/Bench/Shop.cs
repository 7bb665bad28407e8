using Brimwold.Engine;
using Brimwold.UI;

namespace Brimwold.Bench;

/// <summary>The shop of somebody for whom all its sections are open.</summary>
static class Shop
{
    const int Games = 4;

    const string Player = """{"level": {"level": 6}, "mission": {"missionId": 4}, "systemMask": 1048572}""";

    /// <summary>Of each step the best of some games: other programs only slow it down.</summary>
    public static Figure MeasureOpening()
    {
        var best = Open();
        for (int game = 1; game < Games; game++)
        {
            App.Stop();
            best = [.. best.Zip(Open(), Math.Min)];
        }
        App.Stop();
        return new("shop-page", best.Sum(), 50);
    }

    public static Figure MeasureScrolling()
    {
        Open();
        QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var screen);
        double slowest = Windows.ScrollThrough(((MainUIPageShop)((MainUIPanel)screen!).GetUIMainBase((int)MainPageType.eShop)!).ScrollPanel);
        App.Stop();
        return new("shop-frame", slowest, 16.7);
    }

    /// <returns>Milliseconds for the tap and for each frame until all sections are drawn.</returns>
    static List<double> Open()
    {
        MainScreen.Enter("wait 1", Player);
        int sections = ShopDataManager.Instance.GetOpenSections().Count;
        List<double> times = [Timing.Milliseconds(static () => QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eShop))];
        bool stand;
        do
        {
            stand = Scene.All<ShopItemCtrl>().Count == sections;
            times.Add(Frames.Next());
        }
        while (!stand);
        return times;
    }
}
