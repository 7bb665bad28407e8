/*
 * Pages through the chapter boxes that ShopDataManager holds. RefreshBoxes gives a row to each box
 * and sets the page count; it runs on a change of language and on UIMain_ShopChapterDataChanged,
 * which is listened to from OnShow to OnClose. Taps on the arrows go through Turn, and
 * OnChangePage then hides the arrow that has no page to lead to.
 */
using static Brimwold.EventDispatcher;

namespace Brimwold.UI;

/// <summary>The boxes of the chapters, sold once each for money: one on each page.</summary>
public sealed class ShopChapterBoxCtrl : ShopItemCtrl
{
    public ScrollPageMoveCtrl ScrollMoveCtrl = null!;
    public RowList BoxList = null!;
    public ButtonCtrl LastBoxBtn = null!, NextBoxBtn = null!;
    public Text TextTitle = null!;

    public override void OnInit()
    {
        LastBoxBtn.onClick = () => Turn(next: false);
        NextBoxBtn.onClick = () => Turn(next: true);
        // One box for each tap: it has come before the next one.
        LastBoxBtn.IfSkipClickValid = NextBoxBtn.IfSkipClickValid = true;
        ScrollMoveCtrl.OnChangePage = (_, _) => RefreshPageButtons();
    }

    public override void OnShow() => QevGame.Event.AddReceiver(EventType.UIMain_ShopChapterDataChanged, OnBoxesChanged);

    public override void OnClose() => QevGame.Event.RemoveReceiver(EventType.UIMain_ShopChapterDataChanged, OnBoxesChanged);

    public override void OnLanguageChange()
    {
        TextTitle.Value = MultiLanguageAssistant.GetLanguage("ShopChapterBox_Title");
        RefreshBoxes();
    }

    public override void OnPurchaseInitFinish() => BoxList.RefreshVisible();

    void OnBoxesChanged(Event evt) => RefreshBoxes();

    void RefreshBoxes()
    {
        var boxes = ShopDataManager.Instance.ChapterData.ChapterBoxDataList;
        // Leaving here also keeps the clamp below valid: with no boxes its upper bound would be
        // -1, and Math.Clamp throws when that is under the lower one.
        if (boxes.Count == 0)
        {
            // The shop is laid out without it.
            QevGame.Event.PushEvent(EventType.UIMain_UpdateShopUI);
            return;
        }
        BoxList.Show(boxes.Count, _ => ScrollMoveCtrl.ContentCellSize.X, (index, node) => node.Get<ShopChapterBoxOneCtrl>()!.SetData(boxes[index]), keepPlace: true);
        ScrollMoveCtrl.SetPageCount(boxes.Count);
        // The list may have become shorter: if the last of three boxes (index 2) is bought, two
        // are left and the clamp gives index 1.
        ScrollMoveCtrl.ShowPage(Math.Clamp(ScrollMoveCtrl.CurrentPageIndex, 0, boxes.Count - 1));
    }

    void RefreshPageButtons()
    {
        LastBoxBtn.Node.Active = !ScrollMoveCtrl.IfFirstPage;
        NextBoxBtn.Node.Active = !ScrollMoveCtrl.IfLastPage;
    }

    void Turn(bool next)
    {
        if (!ScrollMoveCtrl.IfAutoMoving) ScrollMoveCtrl.TryChangePageToNext(next);
    }
}
