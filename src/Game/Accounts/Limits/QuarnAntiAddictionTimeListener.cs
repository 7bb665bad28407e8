/*
 * Turns the time events of the account manager into notices, and a logout event into the
 * platform's exit, while the component is enabled. OnEnable and OnDisable must name the same
 * handlers, or one would stay subscribed or be added twice.
 */
using Quarn.CNUser;

namespace Brimwold;

/// <summary>Tells the young that their time ends, wherever they are.</summary>
public sealed class QuarnAntiAddictionTimeListener : Component
{
    UserAccoutManager _accounts = null!;

    /// <summary>
    /// Looked up at each event and not kept, as the popup manager may have been made anew since the
    /// last one.
    /// </summary>
    static QuarnAntiAddictionPopupManager Limits => QuarnAntiAddictionPopupManager.Instance;

    protected override void Wake() => _accounts = UserAccoutManager.Instance;

    protected override void OnEnable()
    {
        _accounts.OnLoginForbiddenTime += onForbiddenToLogin;
        _accounts.OnTenMinutesLeft += onTenMinutesLeft;
        _accounts.OnNoTimeLeft += onNoTimeLeft;
        _accounts.OnUserLogout += onUserLogout;
    }

    protected override void OnDisable()
    {
        _accounts.OnLoginForbiddenTime -= onForbiddenToLogin;
        _accounts.OnTenMinutesLeft -= onTenMinutesLeft;
        _accounts.OnNoTimeLeft -= onNoTimeLeft;
        _accounts.OnUserLogout -= onUserLogout;
    }

    /// <summary>
    /// The account is not used: this notice has one text for all ages, while the two below pass the
    /// age level on.
    /// </summary>
    static void onForbiddenToLogin(UserAccount account) => Limits.OpenForbidLogin();
    static void onTenMinutesLeft(UserAccount account) => Limits.OpenTenMinutesLeftPopup(account.AgeRange);
    static void onNoTimeLeft(UserAccount account) => Limits.OpenNoTimeLeftPopup(account.AgeRange);

    /// <summary>Only a notice logs somebody out aloud: good night.</summary>
    static void onUserLogout(UserAccount? account) => PlatformHelper.Platform.OnExitGame();
}
