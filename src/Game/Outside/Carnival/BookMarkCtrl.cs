/*
 * Shows one day of the carnival as a tab with a small and a big look. InitMark must come first,
 * since it copies the pattern and finds the parts that the other methods use. Whether _big is
 * active is the only record of being chosen: ShowSelected moves the copy to BigMarkRoot, and
 * TriggerInactive brings it back under its own node. DeInit removes the receiver that InitMark
 * added.
 */
using System.Numerics;
using Brimwold.UI;
using static Brimwold.EventDispatcher;

namespace Brimwold;

/// <summary>The tab of a day of the carnival. What it wears is a copy of one pattern for all.</summary>
public sealed class BookMarkCtrl : Component
{
    // The chosen one writes larger.
    const float NumberPx = 40, ChosenNumberPx = 60, LabelPx = 30, ChosenLabelPx = 40, NumberRise = 7.2f, LabelDrop = 3.6f;

    /// <summary>Over all tabs: what the chosen one wears lies there.</summary>
    public Node BigMarkRoot = null!;

    /// <summary>It grows from night to night.</summary>
    public Image Moon = null!;

    Node _mark = null!, _small = null!, _big = null!;
    Text _number = null!, _label = null!;
    RedNodeCtrl _smallRed = null!, _bigRed = null!;
    Action<int>? _onToggle;

    [NotKept] public int Day { get; private set; }

    static CarnivalManager Carnival => CarnivalManager.Instance;
    bool IsUnlocked => Carnival.CurrentDay >= Day;
    /// <summary>
    /// A locked day never shows a red node, and neither does a day without tasks.
    /// </summary>
    bool HasClaimable => IsUnlocked && Carnival.TaskDic.GetValueOrDefault(Day) is { ClaimableCount: > 0 };

    /// <summary>Once; later calls change nothing.</summary>
    /// <param name="toggleCallBack">The player taps it while it is not the chosen one.</param>
    public void InitMark(int day, Action<int> toggleCallBack, Node template, bool selected)
    {
        // A second run would copy the pattern again.
        if (_mark != null) return;
        (Day, _onToggle) = (day, toggleCallBack);
        Moon.Sprite = SpriteManager.GetSprite("ui", $"Events_Moon_{day}");
        _mark = template.Copy(Node);
        (_small, _big) = (_mark.Find("bookMark/fg/smallMark")!, _mark.Find("bookMark/fg/bigMark")!);
        (_number, _label) = (_mark.Find("bookMark/fg/markDay")!.Get<Text>()!, _mark.Find("bookMark/fg/dayText")!.Get<Text>()!);
        (_smallRed, _bigRed) = (_small.Find("RedNode")!.Get<RedNodeCtrl>()!, _big.Find("RedNode")!.Get<RedNodeCtrl>()!);
        _smallRed.SetType(RedNodeType.eWarning);
        _bigRed.SetType(RedNodeType.eWarning);
        _mark.AllBelow<ButtonCtrl>().First().onClick = OnClick;
        ShowUnselected();
        Refresh();
        QevGame.Event.AddReceiver(EventType.CarnivalMarK_RefreshRedNode, OnRedDotEvent);
        // The move to BigMarkRoot keeps the place the tab has at that moment, so it waits a frame
        // and the end of the next step first.
        if (selected) StartRoutine(SelectAfterLayout());
    }

    /// <summary>Another one was chosen.</summary>
    public void TriggerInactive()
    {
        // Only a chosen tab has been shifted; undoing the shift on another would move its writing
        // out of place.
        if (!_big.Active) return;
        ShowUnselected();
        Write(NumberPx, LabelPx, -1);
    }

    public void OnLanguageChange()
    {
        _number.Value = $"{Day}";
        _label.Value = MultiLanguageAssistant.GetLanguage(Day == 1 ? "SevenDay_BookMark_Day" : "SevenDay_BookMark_Days", Day);
    }

    /// <summary>Its day may have come, or something can be claimed.</summary>
    public void Refresh()
    {
        _small.Find("Lock")!.Active = _big.Find("Lock")!.Active = !IsUnlocked;
        _smallRed.Value = _bigRed.Value = HasClaimable ? 1 : 0;
    }

    public void DeInit() => QevGame.Event.RemoveReceiver(EventType.CarnivalMarK_RefreshRedNode, OnRedDotEvent);

    void OnClick()
    {
        if (_big.Active) return;
        // The owner hears of the tap even when the day is locked; ShowSelected then changes
        // nothing.
        _onToggle?.Invoke(Day);
        ShowSelected();
    }

    void OnRedDotEvent(Event evt) => Refresh();

    IEnumerator<Wait> SelectAfterLayout()
    {
        yield return Wait.Frame;
        yield return Wait.EndOfFrame;
        ShowSelected();
    }

    /// <summary>
    /// Leaves the writing alone, because InitMark has no shift to undo and TriggerInactive undoes
    /// it itself.
    /// </summary>
    void ShowUnselected()
    {
        (_small.Active, _big.Active) = (true, false);
        _mark.SetParent(Node, keepWorld: true);
    }

    void ShowSelected()
    {
        // Besides keeping locked days shut, this stops a second Write from raising the number by
        // another 7.2.
        if (!IsUnlocked || _big.Active) return;
        Write(ChosenNumberPx, ChosenLabelPx, 1);
        (_small.Active, _big.Active) = (false, true);
        _mark.SetParent(BigMarkRoot, keepWorld: true);
        // Keeping the world place can alter the local scale under a new parent, so it is set back
        // to 1.
        _mark.LocalScale = Vector3.One;
    }

    /// <summary>
    /// The shift is relative: 1 raises the number by 7.2 and lowers the label by 3.6, and -1 takes
    /// both back. Calls must therefore alternate.
    /// </summary>
    void Write(float numberPx, float labelPx, int way)
    {
        (_number.Px, _label.Px) = (numberPx, labelPx);
        _number.Node.Box!.AnchoredPosition += new Vector2(0, NumberRise * way);
        _label.Node.Box!.AnchoredPosition -= new Vector2(0, LabelDrop * way);
    }
}
