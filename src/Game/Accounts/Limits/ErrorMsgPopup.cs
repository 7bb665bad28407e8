namespace Brimwold;

/// <summary>One message, which may end the game.</summary>
public class ErrorMsgPopup : QuarnAntiAddictionPopupObject
{
    protected ErrPopupType _errPopupType { get; private set; }

    /// <param name="key">Of the text, with its arguments.</param>
    public void SetMsg(ErrPopupType type, string key)
    {
        _errPopupType = type;
        Detail.Key = key;
    }

    public override void ForceClose()
    {
        if (_errPopupType == ErrPopupType.ExitGame) ExitGame();
        else base.ForceClose();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        TextDisaplayHelper.RearrangingText(Detail);
    }
}
