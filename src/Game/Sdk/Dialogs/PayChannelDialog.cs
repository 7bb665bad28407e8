namespace Brimwold;

/// <summary>Where does the player want to pay?</summary>
public sealed class PayChannelDialog : SdkDialog
{
    public List<ButtonCtrl> Answers = [];
    public ButtonCtrl Cancel = null!;

    /// <summary>Gets the number of the answer, -1 when there is none.</summary>
    public Action<int>? OnChoose;

    protected override void Wake()
    {
        for (int i = 0; i < Answers.Count; i++)
        {
            int index = i;
            Answers[i].onClick = () => Answer(index);
        }
        Cancel.onClick = OnBack;
    }

    protected override void OnBack() => Answer(-1);

    void Answer(int index) => Dismiss(() => OnChoose?.Invoke(index));
}
