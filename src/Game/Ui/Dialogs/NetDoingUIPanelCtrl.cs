namespace Brimwold.UI;

/// <summary>Keeps the player from touching anything while he has to wait. Only when it takes long does it say what for.</summary>
public sealed class NetDoingUIPanelCtrl : UIBase
{
    const float Patience = 1.5f, FadeTime = 1;

    public Group mCanvasGroup = null!;
    public NetConnectingCtrl mConnect = null!;

    Sequence? _fadeSequence;

    public override void OnShow()
    {
        mConnect.loadingLanguageID = $"{TransferData as NetDoingType? ?? NetDoingType.netdoing_http}";
        mCanvasGroup.Alpha = 0;
        _fadeSequence = Sequence.Of(this).Unscaled().Wait(Patience).Append(mCanvasGroup.FadeTo(1, FadeTime));
    }

    public override void OnClose()
    {
        _fadeSequence?.Kill();
        _fadeSequence = null;
    }
}
