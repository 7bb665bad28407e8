using Quarn.CNUser;

namespace Brimwold;

/// <summary>Asks for a phone number, in a dialog of its own.</summary>
public sealed class InputPhoneNumber : PopupObject
{
    public Text notice = null!;
    public QevInput phoneNumber = null!;
    public ButtonCtrl next = null!, resetPassword = null!;

    protected override void Wake() => next.onClick = RegisterOrLogin;

    void RegisterOrLogin()
    {
        string number = phoneNumber.Value.Trim();
        notice.Value = number == "" ? "Cannot be empty" : IdentityChecker.CheckPhoneNumber(number) ? "" : "Invalid Phone Number";
    }
}

/// <summary>Shows each digit of a code in a cell of its own. What is typed stands in a field that nobody sees.</summary>
public sealed class InputSmsCode : PopupObject
{
    public const int VERIFY_CODE_LENGTH = 4;

    public QevInput VCodeInput = null!;

    /// <summary>One for each digit, with its underline below it.</summary>
    public List<Text> VCodes = [];

    public Color Blue = Color.Parse("#4A7DF0"), Gray = Color.Parse("#8A8FB0");

    protected override void Wake() => VCodeInput.onChange = OnVCodeValueChanged;

    void OnVCodeValueChanged(string code)
    {
        if (code.Length > VERIFY_CODE_LENGTH) return;
        for (int i = 0; i < VCodes.Count; i++)
        {
            VCodes[i].Value = i < code.Length ? code[i..(i + 1)] : "";
            if (VCodes[i].Node.GetBelow<Image>() is { } line) line.Color = i < code.Length ? Blue : Gray;
        }
    }
}

/// <summary>An older window of the sign-in, with nothing in it.</summary>
public sealed class LoginUIPanelCtrl_New : UI.UIBase;

/// <summary>A guest is asked to sign in, and may go on without.</summary>
public sealed class VisitorLogin : PopupObject
{
    public ButtonCtrl Login = null!, Continue = null!;

    protected override void Wake()
    {
        Continue.onClick = ForceClose;
        Login.onClick = () =>
        {
            ForceClose();
            QuarnLoginPopupManager.Instance.OpenLogin();
        };
    }
}
