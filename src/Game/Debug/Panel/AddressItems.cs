/*
 * Lets developers change where the game, its mails and its tables come from. The shared base wires
 * both buttons to ApplyUrl, which stores the address, shows it and then connects; the two
 * subclasses say where the address is kept and how to connect. The table switch stands apart and
 * only flips a flag and its label.
 */
namespace Brimwold;

/// <summary>Leads the game to another server than the one that it was built for.</summary>
public abstract class SettingDebugAddressCtrl : Component
{
    public QevInput UrlInput = null!;
    public ButtonCtrl FormalUrlBtn = null!, SubmitUrl = null!;

    /// <summary>Empty: the built-in one.</summary>
    protected abstract string Address { get; set; }

    protected override void Wake()
    {
        FormalUrlBtn.onClick = () => ApplyUrl("");
        SubmitUrl.onClick = () => ApplyUrl(UrlInput.Value);
    }

    /// <summary>
    /// Shows the stored address at each enabling, so text that was typed but not submitted is
    /// dropped.
    /// </summary>
    protected override void OnEnable() => UrlInput.Value = Address;

    protected abstract void Connect();

    void ApplyUrl(string url)
    {
        // Stored before Connect, so that the new address is in place when the connection starts.
        Address = url;
        UrlInput.Value = Address;
        Connect();
    }
}

public sealed class SettingDebugServerCtrl : SettingDebugAddressCtrl
{
    protected override string Address
    {
        get => PlayerPrefsManager.Instance.GetDebugNetwork();
        set => PlayerPrefsManager.Instance.SetDebugNetwork(value);
    }

    protected override void Connect() => NetworkManager.TryLogin();
}

public sealed class SettingDebugMailCtrl : SettingDebugAddressCtrl
{
    protected override string Address
    {
        get => PlayerPrefsManager.Instance.GetDebugMailUrl();
        set => PlayerPrefsManager.Instance.SetDebugMailUrl(value);
    }

    protected override void Connect()
    {
        var mails = QuarnMailManager.Instance;
        mails.Clear();
        mails.Init();
        mails.RequestMailList();
    }
}

/// <summary>Whether changed tables come from where they are tried out.</summary>
public sealed class SettingDebugCDNCtrl : Component
{
    public ButtonCtrl Button = null!;
    public Text Text_CDN = null!;

    protected override void Wake()
    {
        Button.onClick = OnCdnClick;
        // Needed once here, since the label otherwise changes only on a click.
        Show();
    }

    void OnCdnClick()
    {
        QevGame.Sdk.Analytics?.Track_Dev_Step("CDN");
        NetworkGlobalDefine.IsCDNTest = !NetworkGlobalDefine.IsCDNTest;
        Show();
    }

    void Show() => Text_CDN.Value = NetworkGlobalDefine.IsCDNTest ? "测试桶" : "正式桶";
}
