using Quarn.CNUser;

namespace Brimwold;

/// <summary>Beside a text that tells on which days the young may play. It promises public holidays only in a year whose holidays are known.</summary>
public sealed class PlayDays : Component
{
    string _key = "";

    public static string GetText(string key) =>
        MultiLanguageAssistant.GetLanguage(key, MultiLanguageAssistant.GetLanguage(JJR.KnowsHolidays(TimerHelper.GetNowTime().Year) ? "Limit_Days_Holidays" : "Limit_Days"));

    protected override void Wake() => _key = Get<Text>()!.Key!;
    protected override void OnEnable() => Get<Text>()!.Value = GetText(_key);
}
