namespace Quarn.CNUser;

/// <summary>Knows who is signed in, keeps him on the disk and counts how long he plays.</summary>
public sealed partial class UserAccoutManager : MonoGlobalSingleton<UserAccoutManager>
{
    UserAccountHistory? _history;

    /// <summary>Gets whoever signed in.</summary>
    public event Action<UserAccount>? OnUserLogin;

    /// <summary>Gets null when his account is forgotten as well.</summary>
    public event Action<UserAccount?>? OnUserLogout;

    public bool IsLogin { get; private set; }

    /// <summary>Who plays, or who played last; null when nobody has ever signed in. Setting it stores nothing.</summary>
    public UserAccount? CurrentAccount { get; set; }

    public UserAccountHistory AccountHistory
    {
        get
        {
            if (_history != null) return _history;
            bool isKnown = FileSaveLoad.HasAccountHistory;
            ReloadHistory();
            if (!isKnown) _history!.Save();
            return _history!;
        }
    }

    /// <summary>Takes the account that played last. It is not signed in by that.</summary>
    public void Reload()
    {
        CurrentAccount = FileSaveLoad.LoadAccount();
        _update_count = 0;
    }

    /// <summary>One that cannot be read begins anew.</summary>
    public void ReloadHistory() => _history = FileSaveLoad.LoadHistory() ?? new();

    public void Login(UserAccount account)
    {
        SdkRelayLog.Log($"--- UserAccoutManager.Login AgeRange={account.AgeRange}");
        KeepUnheard(account);
        account.LoginState = UserAccount.UserLoginState.Logedin;
        account.SaveLoginTime();
        account.Online?.Refresh();
        account.Gacha?.Refresh();
        account.IAP?.Refresh();
        CurrentAccount = account;
        Save();
        timeManager.ResetNotice();
        timeManager.StartTimeCounter();
        IsLogin = true;
        Guard.Tell(OnUserLogin, account);
    }

    /// <param name="dispatch">Tells whoever listens. The game ends then.</param>
    /// <param name="removeUserAccount">Forgets him. The history still knows him, unless he was deleted there.</param>
    public void Logout(bool dispatch, bool removeUserAccount)
    {
        if (CurrentAccount is not { } account) return;
        account.LoginState = UserAccount.UserLoginState.Logout;
        timeManager.StopTimeCounter(account);
        if (removeUserAccount) ClearCurrent();
        else Save();
        IsLogin = false;
        if (dispatch) Guard.Tell(OnUserLogout, CurrentAccount);
    }

    public void ClearCurrent()
    {
        if (CurrentAccount == null) return;
        FileSaveLoad.SaveAccount(null);
        CurrentAccount = null;
    }

    /// <summary>Nothing of that account stays here, also when it played last.</summary>
    public void Forget(string id, string channel)
    {
        if (CurrentAccount is { } account && (account.UID, account.LoginChannel) == (id, channel)) ClearCurrent();
        AccountHistory.DeleteById(id, channel);
    }

    public void Save()
    {
        if (CurrentAccount == null) return;
        AccountHistory.SaveAccount(CurrentAccount);
        FileSaveLoad.SaveAccount(CurrentAccount);
        timeManager.UploadData(CurrentAccount.Online);
    }

    protected override void Wake()
    {
        Reload();
        Listen<QuarnAntiAddictionTimeListener>();
        Listen<QuarnAntiAddictionExpenseListener>();
        App.Paused += OnPause;
        App.Quitting += Save;
    }

    protected override void OnDestroy()
    {
        App.Paused -= OnPause;
        App.Quitting -= Save;
    }

    static void Listen<T>() where T : Component, new() => new Node(typeof(T).Name) { Persistent = true }.Add<T>();

    /// <summary>The account service brings a new record with its own figures. What it has not heard of yet goes on waiting.</summary>
    void KeepUnheard(UserAccount account)
    {
        if (AccountHistory.GetUserAccount(account.LoginChannel, account.UID) is not { Online.segments: { Count: > 0 } unheard } known || known == account) return;
        account.Online ??= new();
        // The same list goes on: some of it may be on its way.
        unheard.AddRange(account.Online.segments);
        account.Online.segments = unheard;
    }

    void OnPause(bool paused)
    {
        if (CurrentAccount is not { } account || !IsLogin) return;
        if (paused)
        {
            timeManager.StopTimeCounter(account);
            Save();
        }
        else
        {
            timeManager.StartTimeCounter();
            account.Online?.Refresh();
        }
    }
}
