namespace Brimwold.UI;

/// <summary>The offer of an older shop: two boxes of equipment, below the sign of an event.</summary>
public sealed class ShopOneDiamondBox : Component
{
    const float Gap = 10, FirstPlace = -640, Height = 640;

    public Text Text_Title = null!;

    /// <summary>The sign, which is gone; the boxes keep its room.</summary>
    public Box ActivityUI = null!;

    /// <summary>Says that there is something new.</summary>
    public Node newObj = null!;
    public Box ShopItemDiamond0 = null!, ShopItemDiamond1 = null!;

    public void Init()
    {
        OnLanguageChange();
        ActivityUI.Node.Active = newObj.Active = false;
        foreach (var box in new[] { ShopItemDiamond0, ShopItemDiamond1 }) box.AnchoredPosition = new(box.AnchoredPosition.X, FirstPlace + ActivityUI.Height + Gap);
        Node.Box!.Height = Height - Gap;
    }

    public void OnLanguageChange() => Text_Title.Value = MultiLanguageAssistant.GetLanguage("Shop_Box_Title");
}

/// <summary>One of its boxes.</summary>
public abstract class ShopItemDiamondBoxBase : Component
{
    public Text Text_Title = null!, Text_BoxContent = null!, Text_Content = null!, Text_Free = null!;
    public ButtonCtrl Button_Get = null!;
    public RedNodeCtrl mRedCtrl = null!;

    /// <summary>How many wait is written on its dot.</summary>
    public void Init() => mRedCtrl.SetType(RedNodeType.eRedCount);

    public abstract void OnLanguageChange();
    protected abstract void ClickButton();
    protected override void Wake() => Button_Get.onClick = ClickButton;
}

/// <summary>The cheapest.</summary>
public sealed class ShopItemDiamondBoxNormal : ShopItemDiamondBoxBase
{
    public override void OnLanguageChange()
    {
        Text_Title.Value = MultiLanguageAssistant.GetLanguage("shopui_diamondbox_title_normal");
        Text_BoxContent.Value = MultiLanguageAssistant.GetLanguage("shopui_diamondbox_content_normal");
        Text_Free.Value = MultiLanguageAssistant.GetLanguage("商店_免费抽取");
        Text_Content.Value = MultiLanguageAssistant.GetLanguage("商店_抽一次");
    }

    protected override void ClickButton() => QevGame.UI.OpenUI(WindowID.BoxOpenSingle);
}
