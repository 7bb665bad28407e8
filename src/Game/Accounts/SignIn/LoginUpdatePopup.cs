namespace Brimwold;

/// <summary>Leads to a newer version. One that the player must have leaves no other way.</summary>
public sealed class LoginUpdatePopup : PopupObject
{
    public ButtonCtrl OnClickCancel = null!, OnClickGoToDownload = null!;

    public override bool OnBack() => !OnClickCancel.Node.Active || base.OnBack();

    protected override void Wake()
    {
        OnClickCancel.onClick = ForceClose;
        OnClickGoToDownload.onClick = static () => Device.OpenLink(QuarnCloudConfigManager.Instance.config.upgradeURI);
    }
}
