namespace Brimwold;

/// <summary>Leads to a newer version. One that the player must have leaves no other way.</summary>
public sealed class LoginUpdatePopup : Component
{
    public ButtonCtrl OnClickCancel = null!, OnClickGoToDownload = null!;

    protected override void Wake()
    {
        OnClickCancel.onClick = () => Node.Active = false;
        OnClickGoToDownload.onClick = static () => Device.OpenLink(QuarnCloudConfigManager.Instance.config.upgradeURI);
    }
}
