using System.Text;

namespace Brimwold.Game.Tests;

/// <summary>A player with a shop who hears what becomes of his purchases.</summary>
public abstract class ShopTest : NetTest
{
    protected const string Handful = "com.quarn.vendrix_d2";

    protected ShopTest()
    {
        QevGame.Event.AddReceiver(EventType.Tips_ShowEnum, evt => Tips.Add((ETips)evt.GetObject(0)!));
        new Node("Shop").Add<PurchaseManager>();
        Steps(1);
    }

    protected static PurchaseManager Shop => PurchaseManager.Instance!;
    protected List<ETips> Tips { get; } = [];

    /// <summary>Of the last purchase; null as long as nobody is told.</summary>
    protected bool? Result { get; set; }

    protected void Click()
    {
        Result = null;
        Shop.OnPurchaseClicked(Handful, "", (result, _) => Result = result);
    }

    /// <summary>The only receipt that the server can check is the number of a paid order.</summary>
    protected static string MakeReceipt(ulong preOrderId = 1)
    {
        string? order = null;
        NetworkManager.PayPreOrderRequest(Handful, "", (long)preOrderId, answer => order = answer.CpOrderId, null);
        StepUntil(() => order != null);
        Pay(order!);
        return order!;
    }

    protected static void Pay(string order)
    {
        bool done = false;
        new HttpCall("POST", $"{BuildSettings.PayServerUrl}/orders/{order}") { Body = Encoding.UTF8.GetBytes("paid") }.Send(_ => done = true);
        StepUntil(() => done);
    }
}
