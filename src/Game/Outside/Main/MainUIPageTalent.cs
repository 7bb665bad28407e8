/*
 * Opens the details of a tapped talent, closes them on a second tap, and scrolls the tree so that
 * both can be seen. _shownId holds the talent whose details are open and decides which of the two
 * a tap does, so whatever hides them must reset it too. The receivers live from OnShow to OnClose,
 * which also hides the details at once.
 */
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The tree of talents. A tap on one tells what it does, and lets the player learn it.</summary>
public sealed class MainUIPageTalent : MainUIPageBase
{
    const int Nothing = -1;

    public TalentPageCtrl TalentPageCtrl = null!;
    public TalentScrollCtrl ScrollCtrl = null!;
    public TalentInfoCtrl TalentInfoCtrl = null!;

    readonly (int Id, EventDelegate Receiver)[] _receivers;
    int _shownId = Nothing;

    /// <summary>
    /// UIMain_TalentUnlock only forgets the shown talent and does not hide its details, so the next
    /// tap on it shows them anew.
    /// </summary>
    public MainUIPageTalent() => _receivers =
    [
        (EventType.MainTalentInfoClose, _ => CloseInfo()),
        (EventType.MainTalentItemRefresh, _ => TalentPageCtrl.Scroller.RefreshVisible()),
        (EventType.UIMain_TalentUnlock, _ => _shownId = Nothing),
    ];

    public override void OnInit()
    {
        TalentPageCtrl.SetData(TalentRules.LevelGroups, OnTalentClick);
        ScrollCtrl.Init();
        ScrollCtrl.ScrollCtrl.OnClick = CloseInfo;
    }

    public override void OnShow()
    {
        QevGame.Event.AddReceivers(_receivers);
        TalentPageCtrl.OnShow();
    }

    public override void OnLanguageChange() => TalentInfoCtrl.OnLanguageChange();

    public override void OnClose()
    {
        QevGame.Event.RemoveReceivers(_receivers);
        TalentPageCtrl.OnClose();
        TalentInfoCtrl.Hide(atOnce: true);
        _shownId = Nothing;
    }

    void OnTalentClick(TalentItemCtrl item)
    {
        int id = item.TalentData.GetId();
        if (id == _shownId)
        {
            CloseInfo();
            return;
        }
        _shownId = id;
        ShowWhole(item, TalentInfoCtrl.ShowInfo(item));
    }

    /// <summary>Moves the tree until neither the talent nor what is told of it lies under the bars of the screen.</summary>
    void ShowWhole(TalentItemCtrl item, float infoTop)
    {
        float above = infoTop - WindowNavigator.GetMainUITopPosition().Y;
        float below = item.Node.ToWorld(new(0, item.Node.Box!.Area.Y, 0)).Y - WindowNavigator.GetMainUIBottomPosition().Y;
        // The top goes first. Details 30 too high give shift 30 and lower Place.Y from 200 to 170;
        // a talent 20 too low gives -20 and raises it to 220; otherwise it is 0, and nothing
        // moves.
        float shift = above > 0 ? above : Math.Min(below, 0);
        var view = ScrollCtrl.ScrollCtrl;
        if (shift != 0) view.GlideTo(view.Place with { Y = view.Place.Y - shift });
    }

    void CloseInfo()
    {
        _shownId = Nothing;
        TalentInfoCtrl.Hide(atOnce: false);
    }
}
