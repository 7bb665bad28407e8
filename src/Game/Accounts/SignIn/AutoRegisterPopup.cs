using Quarn.CNUser;

namespace Brimwold;

/// <summary>Shows an account that was made up for the player.</summary>
public sealed class AutoRegisterPopup : PopupObject
{
    const int Shortest = 6, Longest = 9;

    public Text account = null!, password = null!;
    public ButtonCtrl Confirm = null!;

    // What is empty is made up when it is shown.
    [NotKept] public string Account { get; set; } = "";
    [NotKept] public string Password { get; set; } = "";

    protected override void Wake() => Confirm.onClick = () =>
    {
        ForceClose();
        QuarnLoginPopupManager.Instance.OpenLoginWithAccount(new() { UID = Account, Password = Password });
    };

    protected override void OnEnable()
    {
        if (Account == "") Account = AccoutMock.randomAccount(Rand.Int(Shortest, Longest + 1));
        if (Password == "") Password = AccoutMock.randomstring(Rand.Int(Shortest, Longest + 1));
        (account.Value, password.Value) = (Account, Password);
    }
}
