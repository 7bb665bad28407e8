namespace Brimwold.UI;

/// <summary>Ten draws from the large box at once.</summary>
public class ShopDiamondBoxTenCtrl : ShopDiamondBoxBase
{
    private protected override ShopBox Box => ShopBox.Ten;
    protected override string TextName => "Super";

    protected override string TellPromise() => MultiLanguageAssistant.GetLanguage("MainUI_Shop_TenPromptPurple");
}
