using Brimwold.Engine;
using Brimwold.UI;

namespace Brimwold.Bench;

/// <summary>The shop of somebody for whom all its sections are open.</summary>
static class Shop
{
    const int Games = 4;

    /// <summary>He has been greeted by the box of the week.</summary>
    const string Way = """
        wait for gotoBtn
        wait 1
        tap 540 60
        wait for no gotoBtn
        wait 1
        """, Player = """{"level": {"level": 6}, "mission": {"missionId": 4}, "systemMask": 1048572}""";

    public static Figure MeasureOpening() => new("shop-page", Enumerable.Range(0, Games).Min(static _ =>
    {
        double opening = Open();
        App.Stop();
        return opening;
    }), 50);

    public static Figure MeasureScrolling()
    {
        Open();
        QevGame.UI.TryGetUI(WindowID.MainUIPanel, out var screen);
        double slowest = Windows.ScrollThrough(((MainUIPageShop)((MainUIPanel)screen!).GetUIMainBase((int)MainPageType.eShop)!).ScrollPanel);
        App.Stop();
        return new("shop-frame", slowest, 16.7);
    }

    /// <returns>Milliseconds until all sections are drawn.</returns>
    static double Open()
    {
        MainScreen.Enter(Way, Player);
        int sections = ShopDataManager.Instance.GetOpenSections().Count;
                double time = Timing.Milliseconds(static () => QevGame.Event.PushEvent(EventType.UIMain_JumpToIndex, (int)MainPageType.eShop));
        bool stand;
        do
        {
            stand = Scene.All<ShopItemCtrl>().Count == sections;
            time += Frames.Next();
        }
        while (!stand);
        return time;
    }
}
