namespace Brimwold;

/// <summary>What the dialog before an account is deleted says, and what its buttons do.</summary>
public sealed class UnregistDialogArgs
{
    public string title = "", content = "", sureLabel = "", cancelLabel = "";

    /// <summary>The dialog stays open: this may ask the next question in it.</summary>
    public Action? onSure;

    public Action? onCancel;
}
