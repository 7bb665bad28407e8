using Brimwold.UI;

namespace Brimwold;

/// <summary>Leads to the share window, which this edition keeps to itself.</summary>
public sealed class MainUIShareBtnCtrl : MainUIButtonBase
{
    public ButtonCtrl ShowBtn = null!;
    public RedNodeCtrl RedCtrl = null!;

    public override void Init() => Bind(ShowBtn, RedCtrl, ShareLinkManager.Instance.OpenShareLinkPanel);
    public override bool IsShow() => false;
    public override void OnRefresh(bool shown) => RedCtrl.Value = PlayerPrefsManager.Instance.GetShareRedNode() ? 1 : 0;
}
