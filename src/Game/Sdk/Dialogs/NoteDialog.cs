namespace Brimwold;

/// <summary>Something that the player has to know before he goes on.</summary>
public sealed class NoteDialog : SdkDialog
{
    public Text Detail = null!;
    public ButtonCtrl Sure = null!;

    Action? _then;

    /// <param name="key">Of the text, perhaps with arguments: "Disk_Restored(30 Dec)".</param>
    public static void Show(string key, Action? then = null)
    {
        // One at a time is enough: the first tells what the next ones follow from.
        if (Current is NoteDialog) return;
        if (Open<NoteDialog>("Note") is not { } note)
        {
            then?.Invoke();
            return;
        }
        note.Detail.Key = key;
        note._then = then;
    }

    protected override void Wake() => Sure.onClick = OnBack;
    protected override void OnBack() => Dismiss(_then);
}
