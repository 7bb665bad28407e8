using Brimwold.UI;

namespace Brimwold;

/// <summary>Asks before an account is deleted. What it says and does comes from whoever asks.</summary>
public sealed class IOSUnregistUIPanelCtrl : UIBase
{
    /// <summary>Seconds until somebody can agree. A hand that still taps on the question before has not read this one.</summary>
    const float ReadingTime = 3;

    public Text Text_Title = null!, Text_Content = null!, sureText = null!, cancelText = null!;
    public ButtonCtrl buttonSure = null!, buttonCancel = null!;
    public ScrollView Reading = null!;

    Action? _onSure, _onCancel;

    public override void OnInit()
    {
        buttonSure.onClick = () => _onSure?.Invoke();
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
        (Text_Title.Value, Text_Content.Value, sureText.Value, cancelText.Value) = (args.title, args.content, args.sureLabel, args.cancelLabel);
        (_onSure, _onCancel) = (args.onSure, args.onCancel);
        Reading.Place = default;
        StopRoutines();
        buttonSure.SetEnable(false);
        StartRoutine(LetRead());
    }

    public override void OnBackButtonClick() => _onCancel?.Invoke();

    IEnumerator<Wait> LetRead()
    {
        yield return Wait.RealSeconds(ReadingTime);
        buttonSure.SetEnable(true);
    }
}
