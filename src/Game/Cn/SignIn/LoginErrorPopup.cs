using Quarn.CNUser;

namespace Brimwold;

/// <summary>Why the sign-in failed, and perhaps the way back to where it can be mended.</summary>
public sealed class LoginErrorPopup : PopupObject
{
    public Text Detail = null!;
    public ButtonCtrl btn_close = null!, btn_sure = null!;

    ErrPopupType _errPopupType;

    /// <param name="key">Of the text, with its arguments.</param>
    public void SetMsg(ErrPopupType type, string key)
    {
        _errPopupType = type;
        Detail.Key = key;
    }

    public override void ForceClose()
    {
        base.ForceClose();
        if (_errPopupType == ErrPopupType.Back2Login) QuarnLoginPopupManager.Instance.OpenLogin();
        else if (_errPopupType == ErrPopupType.Back2Identity && UserAccoutManager.Instance.CurrentAccount is { } account) QuarnLoginPopupManager.Instance.OpenUserIdentify(account);
    }

    protected override void Wake() => btn_close.onClick = btn_sure.onClick = ForceClose;

    protected override void OnEnable() => TextDisaplayHelper.RearrangingText(Detail);
}
