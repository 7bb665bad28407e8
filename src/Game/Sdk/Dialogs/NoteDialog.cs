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
