/*
 * Adds the player's text to a local file and then sends "close", so the game takes the page away.
 * The keep button stays off while the text is blank.
 */
namespace Quarn.WebView;

/// <summary>What the player writes stays on his computer, in a file that he can read.</summary>
public sealed class FeedbackPage : PageScript
{
    const string File = "feedback.txt";

    public InputField Message = null!;
    public ButtonCtrl keep = null!, unregister = null!;

    public override void Open(IReadOnlyDictionary<string, string> query)
    {
        unregister.Node.Active = query.GetValueOrDefault("showUnregister") == "1";
        keep.onClick = Keep;
        keep.SetEnable(false);
        Message.Changed += text => keep.SetEnable(!string.IsNullOrWhiteSpace(text));
    }

    void Keep()
    {
        // Appends, so earlier entries stay; each has a line with the local time, the trimmed text
        // and an empty line. If writing fails, the method returns before "close" is sent, and the
        // page stays open for another try.
        try { FileUtils.WriteFileString(FileUtils.GetFullPath(File), $"{Time.Clock.GetLocalNow():yyyy-MM-dd HH:mm}\n{Message.Value.Trim()}\n\n", isReplace: false); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            SdkRelayLog.LogError($"the feedback cannot be written: {e.Message}");
            QuarnTextTipManager.ShowText("Feedback_Failed");
            return;
        }
        QuarnTextTipManager.ShowText("Feedback_Kept");
        Send("close");
    }
}
