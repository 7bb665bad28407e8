namespace Brimwold;

/// <summary>The user agreement, over the start panel.</summary>
public sealed class LoadingAgreementCtrl : Component
{
    public Text TextTitle = null!, TextContent = null!;
    public ButtonCtrl ButtonAgree = null!, ButtonReject = null!, ButtonCover = null!;
}
