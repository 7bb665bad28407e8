namespace Brimwold;

/// <summary>A button that shows an advert by itself, and is grey while there is none.</summary>
public sealed class AdsButtonCtrl : Component
{
    public ButtonCtrl AdsButton = null!;
    public Text? ContentText;
    public AdPlacement Source;

    /// <summary>Seconds from one look to the next, also while the game is paused.</summary>
    public float CheckTimeSec = 2;

    AdCallbackControl? _adCallback;
    Action? _onClose, _onShowBefore;
    float _timeCounter;

    /// <summary>First of all.</summary>
    /// <param name="onClick">The advert was watched to its end.</param>
    /// <param name="onClose">It was closed without a reward.</param>
    public void SetData(string titleKey, Action? onClick, Action? onClose, Action? onShowBefore)
    {
        if (ContentText != null) ContentText.Key = titleKey;
        _adCallback ??= new(Source) { onAdClose = () => _onClose?.Invoke() };
        (_adCallback.callback, _onClose, _onShowBefore, _timeCounter) = (onClick, onClose, onShowBefore, CheckTimeSec);
        AdsButton.onClick = OnAdBtnClick;
    }

    /// <summary>It hears of its adverts from now on.</summary>
    public void EnableCtrl() => _adCallback!.Init();
    public void DisableCtrl() => _adCallback!.DeInit();
    public bool IfAdLoaded() => _adCallback?.IsLoaded(0) ?? false;

    protected override void Update()
    {
        _timeCounter += Time.UnscaledDelta;
        if (_timeCounter < CheckTimeSec || _adCallback == null) return;
        _timeCounter = 0;
        AdsButton.SetGray(!IfAdLoaded());
    }

    void OnAdBtnClick()
    {
        if (!IfAdLoaded())
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowEnum, ETips.Tips_NetError);
            return;
        }
        _onShowBefore?.Invoke();
        _adCallback!.Show(0);
    }
}
