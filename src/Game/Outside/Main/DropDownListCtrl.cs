namespace Brimwold.UI;

/// <summary>
/// The frame of the buttons at one side of the main screen. An arrow folds it to the first button; that is remembered.
/// </summary>
public sealed class DropDownListCtrl : Component
{
    /// <summary>Under which the choice is stored.</summary>
    public int DropIndex;
    public ScrollView Scroll = null!;
    public Box DropDownListBg = null!;
    public Image ArrowImage = null!;
    public ButtonCtrl ArrowButton = null!;
    public MainUIButtonCtrl mainUIButtonCtrl = null!;

    /// <summary>Drawn over the page, and the picture behind it that tells how high the page lies.</summary>
    public Node RenderPart = null!, BGLight = null!;

    /// <summary>Marks the middle of the buttons, for what flies there.</summary>
    public Node centerNode = null!;

    /// <summary>Stands for the buttons that are folded away.</summary>
    public RedNodeCtrl RedDotCtrl = null!;

    int _showCount;

    public void Init()
    {
        SetRenderOrder();
        ArrowButton.onClick = OnArrowClick;
        RedDotCtrl.SetType(RedNodeType.eWarning);
        mainUIButtonCtrl.Init();
    }

    public void DeInit() => mainUIButtonCtrl.DeInit();
    public void OnUpdate(float deltaTime) => mainUIButtonCtrl.OnUpdate(deltaTime);
    public void OnLanguageChange() => mainUIButtonCtrl.OnLanguageChange();

    /// <summary>Shows the buttons that there are now.</summary>
    public void Refresh()
    {
        _showCount = mainUIButtonCtrl.GetShowCount();
        // First: the buttons may begin to count down.
        Node.Active = _showCount > 0;
        var type = GetDropDownType();
        bool open = type == DropDownType.eMultiple;
        // One button cannot be folded.
        ArrowButton.Node.Active = _showCount > 1;
        ArrowImage.Node.LocalTurn = open ? 180 : 0;
        RedDotCtrl.Value = !open && mainUIButtonCtrl.GetShowRedDot() ? 1 : 0;
        RedDotCtrl.Node.Active = RedDotCtrl.Value > 0;
        Scroll.Enabled = open;
        float height = mainUIButtonCtrl.GetSizeY(type);
        Scroll.Node.Box!.Size = new(mainUIButtonCtrl.GetSizeX(type, _showCount), height);
        Scroll.Content!.Size = new(mainUIButtonCtrl.GetContentSizeX(_showCount), height);
        mainUIButtonCtrl.Refresh();
        DropDownListBg.RebuildNow();
    }

    public DropDownType GetDropDownType() =>
        PlayerPrefsManager.Instance.TryGetDropDownSelection(DropIndex, out int stored) ? (DropDownType)stored : DropDownType.eMultiple;

    public void SetDropDownType(DropDownType type) => PlayerPrefsManager.Instance.SetDropDownSelection(DropIndex, (int)type);

    public void SetRenderOrder() => UIAssistant.SetUIParticleOrder(RenderPart, (BGLight.GetAbove<Canvas>()?.Order ?? 0) + 2);

    void OnArrowClick()
    {
        var type = GetDropDownType();
        GLog.Log("{0}.ArrowButton dropDownType:{1} showCount:{2}", GetType().Name, type, _showCount);
        if (type == DropDownType.eSingle) SetDropDownType(DropDownType.eMultiple);
        else if (_showCount > 1) SetDropDownType(DropDownType.eSingle);
        Refresh();
    }
}
