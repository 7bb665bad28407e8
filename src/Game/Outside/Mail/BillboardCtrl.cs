using Brimwold.UI;

namespace Brimwold;

/// <param name="url">Where there is more to read; empty for nowhere.</param>
public sealed record BillboardData(string url = "", string content = "");

/// <summary>A notice of the makers. Who has seen it, has read it.</summary>
public sealed class BillboardCtrl : UIBase
{
    public ButtonCtrl CloseBtn = null!, SureBtn = null!;
    public Text SureText = null!, TitleText = null!, ContentText = null!;

    public override void OnInit() => CloseBtn.onClick = SureBtn.onClick = CloseSelf;

    public override void OnShow()
    {
        ContentText.Value = (TransferData as BillboardData)?.content ?? "";
        PlayerPrefsManager.Instance.SetIfReadBillBoard(true);
    }

    public override void OnLanguageChange() => (SureText.Key, TitleText.Key) = ("Tips_Sure", "BillBoard_Title");
}
