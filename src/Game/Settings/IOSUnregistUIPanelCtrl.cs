using Brimwold.UI;

namespace Brimwold;

/// <summary>Asks before an account is deleted. What it says and does comes from whoever asks.</summary>
public sealed class IOSUnregistUIPanelCtrl : UIBase
{
    public Text Text_Title = null!, Text_Content = null!, sureText = null!, cancelText = null!;
    public ButtonCtrl buttonSure = null!, buttonCancel = null!;
    public ScrollView Reading = null!;

    UnregistDialogArgs? m_args;
    Action? m_onSure, m_onCancel;

    public override void OnInit()
    {
        buttonSure.onClick = () => m_onSure?.Invoke();
        buttonCancel.onClick = () =>
        {
            OnBackButtonClick();
            CloseSelf();
        };
    }

    public override void OnShow()
    {
        if (TransferData is not UnregistDialogArgs args)
        {
            GLog.LogError("IOSUnregistUIPanelCtrl OnShow mData == null");
            return;
        }
        m_args = args;
        (Text_Title.Value, Text_Content.Value, sureText.Value, cancelText.Value) = (m_args.title, m_args.content, m_args.sureLabel, m_args.cancelLabel);
        (m_onSure, m_onCancel) = (m_args.onSure, m_args.onCancel);
        Reading.Place = default;
    }

    public override void OnBackButtonClick() => m_onCancel?.Invoke();
}
