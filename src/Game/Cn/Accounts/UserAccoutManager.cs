using Brimwold;

namespace Quarn.CNUser;

/// <summary>Knows who is signed in, keeps him on the disk and counts how long he plays.</summary>
public sealed partial class UserAccoutManager : MonoGlobalSingleton<UserAccoutManager>
{
    readonly AntiAddictionTimeChecker _timeManager = new();

    /// <summary>Gets whoever signed in.</summary>
    public event Action<UserAccount>? OnUserLogin;

    /// <summary>Gets null when his account is forgotten as well.</summary>
    public event Action<UserAccount?>? OnUserLogout;

    // He wants to spend more than his age allows.
    public event Action<UserAccount?>? OnExpenseOverRange, OnMonthlyExpenseOverRange;

    public bool IsLogin { get; private set; }

    /// <summary>Who plays, or who played last; null when nobody has ever signed in.</summary>
    public UserAccount? CurrentAccount { get; private set; }

    public UserAccountHistory AccountHistory => field ??= FileSaveLoad.LoadHistory() ?? new();

    /// <summary>Takes the account that played last. It is not signed in by that.</summary>
    public void Reload() => CurrentAccount = FileSaveLoad.LoadAccount();

    public void Login(UserAccount account)
    {
        SdkRelayLog.Log($"--- UserAccoutManager.Login AgeRange={account.AgeRange}");
        account.LoginState = UserAccount.UserLoginState.Logedin;
        account.SaveLoginTime();
        account.Online?.Refresh();
        account.Gacha?.Refresh();
        account.IAP?.Refresh();
        CurrentAccount = account;
        Save();
        _timeManager.StartTimeCounter();
        IsLogin = true;
        Guard.Tell(OnUserLogin, account);
    }

    /// <param name="dispatch">Tells whoever listens.</param>
    /// <param name="removeUserAccount">Forgets the account; the history still knows it.</param>
    public void Logout(bool dispatch, bool removeUserAccount)
    {
        if (CurrentAccount is not { } account) return;
        account.LoginState = UserAccount.UserLoginState.Logout;
        _timeManager.StopTimeCounter(account);
        Save();
        if (removeUserAccount) ClearCurrent();
        IsLogin = false;
        if (dispatch) Guard.Tell(OnUserLogout, CurrentAccount);
    }

    public void ClearCurrent()
    {
        if (CurrentAccount == null) return;
        FileSaveLoad.SaveAccount(null);
        CurrentAccount = null;
    }

    public void Save()
    {
        if (CurrentAccount == null) return;
        AccountHistory.SaveAccount(CurrentAccount);
        FileSaveLoad.SaveAccount(CurrentAccount);
        _timeManager.UploadData(CurrentAccount);
    }

    /// <param name="amount">In hundredths of a yuan.</param>
    public bool CanPurchase(double amount) => PurchaseChecker.CanPurchase(CurrentAccount, amount);

    /// <summary>It has been paid.</summary>
    public void Purchase(int amount) => CurrentAccount?.AddIap(amount);

    public void FireExpenseOverRange() => Guard.Tell(OnExpenseOverRange, CurrentAccount);
    public void FireMonthlyExpenseOverRange() => Guard.Tell(OnMonthlyExpenseOverRange, CurrentAccount);

    protected override void Wake()
    {
        Reload();
        App.Paused += OnPause;
        App.Quitting += Save;
    }

    protected override void Update()
    {
        if (IsLogin && CurrentAccount != null) _timeManager.CheckOnlineTime(CurrentAccount);
    }

    protected override void OnDestroy()
    {
        App.Paused -= OnPause;
        App.Quitting -= Save;
    }

    void OnPause(bool paused)
    {
        if (CurrentAccount is not { } account || !IsLogin) return;
        if (paused)
        {
            _timeManager.StopTimeCounter(account);
            Save();
        }
        else
        {
            _timeManager.StartTimeCounter();
            account.Online?.Refresh();
        }
    }
}
