/*
 * Feeds link addresses to the game and checks which target they set, who hears them and which page
 * the main screen then shows. An address arrives with the start options or through
 * App.ReportOpened; AppLinkManager turns it into a target, AppLinkMonitor hands it with its query
 * to listeners, and the main panel uses the target up. Both are initialised before further
 * addresses are reported.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

/// <summary>Addresses that lead into the game, with the real main screen.</summary>
[Collection("Game")]
public sealed class AppLinkTests : NetTest
{
    const string Host = "brimwold://game";

    static AppLinkManager Links => AppLinkManager.Instance;

    static string Page => $"{(MainPageType)((MainUIPanel)Window(WindowID.MainUIPanel)).GetCurrentPage()}";

    [Fact]
    public void A_query_is_read_as_far_as_it_can_be()
    {
        // Empty pairs and pairs without a key are dropped, values are unescaped and lose their
        // outer blanks, and the last of two equal keys wins. A second equals sign leaves the value
        // empty, so d=b=c gives d with nothing.
        var values = URLUtils.parseQuery("?a=1&&b=%20x%20&c&d=b=c&=v&=&e=1&e=2")!;
        Assert.Equal("a=1 b=x c= d= v= e=2", string.Join(' ', values.Select(pair => $"{pair.Key}={pair.Value}")));
        Assert.Null(URLUtils.parseQuery(""));
    }

    [Fact]
    public void The_address_of_the_start_reaches_who_listens_to_its_path()
    {
        App.Start(new AppOptions { Link = $"{Host}/link/equipPanel?tab=2" });
        var heard = new List<string>();
        void Hear(AppLinkResult link) => heard.Add(link.Queries!["tab"]);
        AppLinkMonitor.AddListener("/link/equipPanel", Hear);
        // The same handler is added twice, yet "2" must be heard once.
        AppLinkMonitor.AddListener("/link/equipPanel", Hear);
        Links.Init();
        AppLinkMonitor.Init();
        Assert.Equal((AppLinkTarget.eEquipPanel, "2"), (Links.GetLinkTarget(), string.Join(' ', heard)));
        // None of these may replace the target: the host, the case and the exact end of the path
        // all count.
        foreach (var unknown in new[] { "/link/home", "no address", "", $"{Host}/link/Home", $"{Host}/link/home/", Host }) App.ReportOpened(unknown);
        Assert.Equal(AppLinkTarget.eEquipPanel, Links.GetLinkTarget());
        App.ReportOpened($"{Host}/link/home");
        Assert.Equal(AppLinkTarget.eHome, Links.GetLinkTarget());
    }

    [Fact]
    public void The_main_screen_goes_where_the_last_link_leads_or_tells_why_not()
    {
        GameTemplates.Register();
        App.Update += static () => QevGame.UI.LateUpdate(Time.Delta);
        LogIn();
        SystemUnlockStateManager.Instance.InitUnlockEntries();
        User.SetSystemUnlockMask(long.MaxValue);
        LoginActivityManager.Instance.IsShown = true;
        Links.Init();
        AppLinkMonitor.Init();
        App.ReportOpened($"{Host}/link/shopPanel");
        // The later link replaces the shop before any screen exists to follow it.
        App.ReportOpened($"{Host}/link/talentPanel");
        QevGame.UI.OpenUI(WindowID.MainUIPanel);
        StepUntil(static () => Page == "eTalent");
        Assert.Equal(AppLinkTarget.eNone, Links.GetLinkTarget());

        // He follows one while the game runs behind his other windows.
        var tips = new List<string?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowString, tip => tips.Add(tip.GetString(0)));
        // With an empty mask the shop is refused with one tip and the page stays; home still leads
        // to the battle page. The target is used up either way.
        User.SetSystemUnlockMask(0);
        User.Chapter.SetCurrentChapterId(1);
        foreach (var (place, page) in new[] { ("shopPanel", "eTalent"), ("home", "eBattle") })
        {
            App.ReportOpened($"{Host}/link/{place}");
            Steps(3);
            Assert.Equal((page, AppLinkTarget.eNone), (Page, Links.GetLinkTarget()));
        }
        Assert.Equal([SystemUnlockManager.Instance.GetLockTip(FunctionId.Page_Shop)], tips);
    }

    static UIBase Window(WindowID id) => QevGame.UI.TryGetUI(id, out var window) ? window : throw new InvalidOperationException($"{id} is closed");
}
