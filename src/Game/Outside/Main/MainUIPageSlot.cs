namespace Brimwold;

/// <summary>A page of the main screen together with its tab.</summary>
public sealed class MainUIPageSlot
{
    const float SelectedWidth = 360, OtherWidth = 225;

    readonly int _index;
    readonly Box? _buttonRect;
    readonly Animator? _animation;

    public MainUIPageSlot(int index, Node button, MainUIPageBase? page)
    {
        (this._index, this.page) = (index, page);
        _animation = button.Find("child")?.Get<Animator>();
        _buttonRect = button.Find("child/child/Button")?.Box;
        SetPageActive(false);
    }

    /// <summary>Null when it could not be made; then its tab shows nothing.</summary>
    public MainUIPageBase? page { get; }
    public bool selected { get; private set; }

    public void Select()
    {
        if (selected) return;
        SetSelected(true);
        QevGame.Event.PushEvent(EventType.CurrencyShowType, _index == (int)MainPageType.eTalent);
        if (page == null) return;
        page.Show();
        page.OnLanguageChange();
    }

    public void Deselect()
    {
        if (!selected) return;
        SetSelected(false);
        page?.Close();
    }

    /// <param name="instant">Only its last pose.</param>
    public void PlayAnimation(string name, bool instant) => _animation?.PlayFrom(name, instant ? 1 : 0);

    void SetSelected(bool value)
    {
        selected = value;
        SetPageActive(value);
        if (_buttonRect != null) _buttonRect.Width = value ? SelectedWidth : OtherWidth;
    }

    void SetPageActive(bool active)
    {
        if (page == null) return;
        page.Node.Active = active;
        if (!active) return;
        // A tap on it that follows at once was meant for the page before; one on the next tab counts.
        var sight = page.Node.GetOrAdd<Group>();
        sight.Covers = false;
        sight.Appear();
    }
}
