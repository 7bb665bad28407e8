using Proto.Equip;
using Proto.Pay;

namespace Brimwold.Game.Tests;

/// <summary>What a player does between battles, with the game's own server.</summary>
[Collection("Game")]
public sealed class FeatureTests : NetTest
{
    [Fact]
    public void Whatever_the_player_does_the_server_knows_it_too()
    {
        LogIn();
        Do<Proto.Shop.ShopGetInfoResponse>((done, failed) => NetworkManager.RequestShopGetInfo(done, failed, ifForce: true));
        for (int box = 0; box < 2; box++)
            Do<Proto.Shop.ShopOpenBoxResponse>((done, failed) => NetworkManager.RequestShopOpenBox(box * 2, (int)ShopBoxCostType.eAd, done, failed));
        Do<Proto.Shop.ShopBuyCoinsResponse>((done, failed) => NetworkManager.RequestShopBuyCoins(1, isFree: true, isAd: false, done, failed));
        Do<Proto.Shop.ShopBuyLifeValueResponse>((done, failed) => NetworkManager.RequestShopBuyPower(isAds: true, done, failed));
        Do<Proto.HangUp.HangUpQuickResponse>((done, failed) => NetworkManager.RequestHangUpQuickReceive(isAd: true, done, failed));
        Assert.True(User.Info.Gold > 100);
        Compare();
    }

    [Fact]
    public void A_purchase_is_granted_when_it_is_paid()
    {
        LogIn();
        PayPreOrderResponse? order = null;
        NetworkManager.PayPreOrderRequest("com.quarn.vendrix_d1", "", GameUtils.TimeMgr.FakeServeUTC * 1_000_000, answer => order = answer, null);
        StepUntil(() => order != null);
        PBErrorMsg? error = null;
        NetworkManager.RequestPayAndroidQueryResultRequest(order!.PreOrderId, null, e => error = e);
        StepUntil(() => error != null);
        Assert.Equal((206, 0), (error!.Code, User.Info.Diamond));

        bool? paid = null;
        HttpPost.Instance.Post(order.NotifyUrl, "paid", (answered, _) => paid = answered);
        StepUntil(() => paid != null);
        Assert.True(paid);
        Do<PayAndroidQueryResultResponse>((done, failed) => NetworkManager.RequestPayAndroidQueryResultRequest(order.PreOrderId, done, failed));
        Assert.Equal(120, User.Info.Diamond);
        Compare();
    }

    [Fact]
    public void A_refusal_is_told_once_and_in_words()
    {
        LogIn();
        var tips = new List<object?>();
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, tip => tips.Add(tip.GetObject(0)));
        PBErrorMsg? error = null;
        NetworkManager.RequestShopOpenBox(0, (int)ShopBoxCostType.eDiamond, null, e => error = e);
        StepUntil(() => error != null);
        Assert.Equal((108, true), (error!.Code, error.IsValid));
        Assert.Equal([ETips.Tips_DiamondNotEnough], tips);
    }

    [Fact]
    public void Only_whole_groups_of_three_are_merged()
    {
        EquipComposeRequest? sent = null;
        Way = request =>
        {
            sent = Frame.Read(request.Content!.ReadAsByteArrayAsync().Result, out _) as EquipComposeRequest;
            throw new HttpRequestException("lost");
        };
        NetworkManager.RequestComposeEquipAll([1, 2, 3, 4, 5, 6, 7], null, null);
        StepUntil(() => sent != null);
        Assert.Equal([[1, 2, 3], [4, 5, 6]], sent!.ComposeData.Select(group => group.RowIds.ToArray()));
    }

    [Fact]
    public void The_game_talks_to_the_server_that_was_chosen()
    {
        Assert.Equal(BuildSettings.GameServerUrl, NetworkGlobalDefine.HTTP_SERVER_URL);
        PlayerPrefsManager.Instance.SetDebugNetwork("http://debug");
        Assert.Equal("http://debug", NetworkGlobalDefine.HTTP_SERVER_URL);
        FeatureSwitches.IsDebug = false;
        Assert.Equal(BuildSettings.GameServerUrl, NetworkGlobalDefine.HTTP_SERVER_URL);
        NetworkGlobalDefine.test_url = "http://other";
        Assert.Equal("http://other", NetworkGlobalDefine.HTTP_SERVER_URL);
    }

    [Fact]
    public void A_developer_chooses_the_mail_service_and_who_the_device_is()
    {
        string own = PlatformHelper.GetUUID();
        PlayerPrefsManager.Instance.SetDebugMailUrl("http://mail");
        PlayerPrefsManager.Instance.SetDebugDeviceId("other");
        Assert.Equal(("http://mail", "other"), (QuarnMailManager.GetMailUrl(), NetworkManager.GetCommonParams().DeviceId));
        FeatureSwitches.IsDebug = false;
        PlayerPrefsManager.Instance.ClearDebugDeviceId();
        Assert.Equal((BuildSettings.MailServerUrl, own), (QuarnMailManager.GetMailUrl(), PlatformHelper.GetUUID()));
    }
}
