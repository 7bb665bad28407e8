namespace Brimwold;

/// <summary>The dialogs of the sign-in.</summary>
public sealed partial class QuarnLoginPopupManager : Component
{
    public LoginIndicator indicator = null!;
    public LoginAppAgeTip appAgeTip = null!;

    /// <summary>Pattern of the lines that rise over the panel.</summary>
    public Text textTip = null!;

    /// <summary>Null while there is no start panel.</summary>
    public static QuarnLoginPopupManager? Instance { get; private set; }

    protected override void Wake() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
