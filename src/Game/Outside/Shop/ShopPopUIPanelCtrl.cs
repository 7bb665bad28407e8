/*
 * Runs the shop as a pop-up window. OnInit has to come first, as it creates the ShopSections that
 * the rest works through. OnShow subscribes to events, pauses and lays out the open sections;
 * OnClose unsubscribes, closes them and resumes. In between, a purchase made in a shown section
 * closes the window.
 */
using static Brimwold.EventDispatcher;

namespace Brimwold.UI;

/// <summary>Sells diamonds without leaving what the player is doing. A battle stands still meanwhile.</summary>
public sealed class ShopPopUIPanelCtrl : UIBase
{
    const float TopSpace = 84, BottomSpace = 200;

    public ScrollView ScrollPanel = null!;
    public Node ShopRoot = null!;
    public ButtonCtrl Button_Close = null!;

    /// <summary>
    /// Kept in a field so that OnClose removes the very delegates that OnShow added; lambdas
    /// written anew there would not match them.
    /// </summary>
    readonly (int Id, EventDelegate Receiver)[] _receivers;
    ShopSections _sections = null!;
    bool _pauses;

    public ShopPopUIPanelCtrl() => _receivers =
    [
        (EventType.PurchaseSuccess, evt => OnBought(evt.GetValue<Component>(0))),
        (EventType.UIMain_ShopChapterDataChanged, _ => OnChapterBoxesChanged()),
        (EventType.Purchase_InitFinish, _ => _sections.Tell(static section => section.OnPurchaseInitFinish())),
    ];

    public override void OnInit()
    {
        Button_Close.onClick = CloseSelf;
        _sections = new(this, ShopRoot);
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        Pause(true);
        ScrollPanel.Place = default;
        Build();
    }

    public override void OnLanguageChange() => _sections.ChangeLanguage();

    public override void OnUpdate() => _sections.Update();

    public override void OnClose()
    {
        QevGame.Event.RemoveReceivers(_receivers);
        _sections.Close();
        QevGame.Event.PushEvent(EventType.BuyRebronResetTime);
        Pause(false);
    }

    /// <summary>
    /// Gives the pause back if the window is destroyed without OnClose; after OnClose it does
    /// nothing, because _pauses is already false.
    /// </summary>
    protected override void OnDestroy() => Pause(false);

    void Build() => _sections.Build(ShopDataManager.Instance.GetValidShopItems(), TopSpace, BottomSpace);

    void OnBought(Component? offer)
    {
        if (offer != null && _sections.Shown.Any(section => section.IfShopItemValid(offer))) CloseSelf();
    }

    /// <summary>The section closes with its last box.</summary>
    void OnChapterBoxesChanged()
    {
        // While boxes remain, the layout stays as it is.
        if (!ShopSectionData.ChapterBox.IsOpen()) Build();
    }

    /// <summary>Pauses count, so it takes back exactly its own.</summary>
    void Pause(bool on)
    {
        if (on != _pauses) GameModules.SetPause(_pauses = on);
    }
}
