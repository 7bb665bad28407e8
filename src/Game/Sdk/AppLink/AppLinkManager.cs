/*
 * Turns links into places the main screen can open. Init registers a listener at AppLinkMonitor
 * for each path in Links; a matching link stores its target, which stays until it is cleared or a
 * later link replaces it.
 */
namespace Brimwold;

/// <summary>Remembers where the last link leads, until the main screen can go there.</summary>
public sealed class AppLinkManager : CInstance<AppLinkManager>
{
    static readonly (string Path, AppLinkTarget Target)[] Links =
    [
        ("/link/home", AppLinkTarget.eHome),
        ("/link/maxChapter", AppLinkTarget.eMaxChapter),
        ("/link/equipPanel", AppLinkTarget.eEquipPanel),
        ("/link/challengePanel", AppLinkTarget.eChallengePanel),
        ("/link/talentPanel", AppLinkTarget.eTalentPanel),
        ("/link/fesCarnivalPanel", AppLinkTarget.eFesCarnivalPanel),
        ("/link/shopPanel", AppLinkTarget.eShopPanel),
        ("/link/firstPayPanel", AppLinkTarget.eFirstPayPanel),
        ("/link/levelInvestPanel", AppLinkTarget.eLevelInvestPanel),
    ];

    AppLinkTarget _appLinkTarget;

    /// <summary>
    /// Has to come before AppLinkMonitor.Init, whose component follows the start link as it wakes;
    /// a later call would miss that link.
    /// </summary>
    public void Init()
    {
        foreach (var (path, target) in Links) AppLinkMonitor.AddListener(path, _ => SetLinkTarget(target));
        ClearLinkTarget();
    }

    public AppLinkTarget GetLinkTarget() => _appLinkTarget;

    public void SetLinkTarget(AppLinkTarget target)
    {
        GLog.Log("AppLinkManager.{0}", target);
        _appLinkTarget = target;
    }

    public void ClearLinkTarget() => _appLinkTarget = AppLinkTarget.eNone;
}
