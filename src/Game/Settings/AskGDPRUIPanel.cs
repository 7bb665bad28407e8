using Brimwold.UI;

namespace Brimwold;

/// <summary>The same as a window, over the main screen.</summary>
public sealed class AskGDPRUIPanel : UIBase
{
    public GDPR_Root Consent = null!;

    public override void OnInit() => Consent.Agreed += CloseSelf;
    public override void OnClose() => MainUIPopSequence.DecrementPopCounter(MainUIPopSequence.ConsentKind);
}
