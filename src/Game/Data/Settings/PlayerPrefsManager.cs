namespace Brimwold;

/// <summary>Stored settings.</summary>
public sealed partial class PlayerPrefsManager : SingleClass<PlayerPrefsManager>
{
    const string ResumeKey = "ResumceGameTimes";

    /// <summary>How often the interrupted run has been taken up again.</summary>
    public int ResumeGameTimes => Prefs.GetInt(ResumeKey);

    public int AddResumeGameTimes()
    {
        Prefs.SetInt(ResumeKey, ResumeGameTimes + 1);
        return ResumeGameTimes;
    }

    public void ResetResumeGameTimes() => Prefs.SetInt(ResumeKey, 0);

    /// <summary>Forgets all that belongs to the account.</summary>
    public void ResetAllPrefs() => ResetResumeGameTimes();
}
