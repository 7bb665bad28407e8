using Brimwold;

namespace Quarn.WebView;

/// <summary>What the player writes stays on his computer, in a file that he can read.</summary>
public sealed class FeedbackPage : PageScript
{
    const string File = "feedback.txt";
    const float TipTime = 1;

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
        try { System.IO.File.AppendAllText(FileUtils.GetFullPath(File), $"{Time.Clock.GetLocalNow():yyyy-MM-dd HH:mm}\n{Message.Value.Trim()}\n\n"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            SdkRelayLog.LogError($"the feedback cannot be written: {e.Message}");
            return;
        }
        QuarnTextTipManager.Instance.ShowTip(LanguageManager.Instance.GetLanguageByTID("Feedback_Kept"), TipTime);
        Send("close");
    }
}
