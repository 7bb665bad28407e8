/*
 * Plays scripted adverts to the two kinds of button and records what their callbacks hear. The
 * scripted network is opened, brings an advert and then tells its events by name; frames must run
 * after that before the results are checked. The constructor subscribes to tips, so a refusal
 * shown to the player can be checked too.
 */
namespace Brimwold.Toolkit.Tests;

/// <summary>Buttons that ask for an advert by themselves.</summary>
[Collection("Game")]
public sealed class AdvertButtonTests : GameTest
{
    readonly ScriptedVideos _network = new();
    readonly List<string> _heard = [];
    readonly List<object?> _tips = [];

    public AdvertButtonTests() => QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => _tips.Add(tip.GetObject(0)));

    [Fact]
    public void Whoever_listens_before_there_are_adverts_hears_of_them()
    {
        var button = new AdCallbackControl(AdPlacement.eRevive) { callback = () => _heard.Add("reward"), onAdClose = () => _heard.Add("nothing") };
        button.Init();
        // A second Init must not register twice, or the reward would be heard twice.
        button.Init();
        Assert.False(button.IsLoaded(0));
        _network.Open("U", "");
        foreach (string end in new[] { "OnRewardVerify OnAdClose", "OnSkippedVideo", "OnRewardVerify OnAdClose" })
        {
            _network.Bring("U");
            button.Show(0);
            // In the third round two results have been heard, so the button lets go while its
            // advert is showing, and that reward reaches nobody.
            if (_heard.Count == 2) button.DeInit();
            foreach (string name in end.Split(' ')) _network.Tell("U", name);
            Seconds(1);
        }
        Assert.Equal(["reward", "nothing"], _heard);
    }

    [Fact]
    public void A_button_tells_why_there_is_no_advert_and_shows_the_next_one()
    {
        _network.Open("U", "");
        // Also while the game stands still.
        Time.Scale = 0;
        var node = new Node("Button");
        node.Add<Box>();
        var button = node.Add<ButtonCtrl>();
        var advert = new AdsButtonCtrl { AdsButton = button, Source = AdPlacement.eRevive };
        node.Add(advert);
        advert.SetData("", () => _heard.Add("reward"), () => _heard.Add("nothing"), () => _heard.Add("before"));
        advert.EnableCtrl();
        Seconds(3);
        button.onClick!();
        Assert.Equal(ETips.Tips_NetError, Assert.Single(_tips));
        _network.Bring("U");
        Seconds(3);
        button.onClick!();
        _network.Tell("U", "OnSkippedVideo");
        Seconds(3);
        // Two clicks, but one "before": the click that found no advert gave only the tip.
        Assert.Equal(["before", "nothing"], _heard);
    }

    static void Seconds(int count) => Steps(count * 60);
}
