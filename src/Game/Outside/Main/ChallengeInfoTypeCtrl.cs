/*
 * Fills one line of a challenge's rules, looking up icon, name and description by the rule's id.
 */
namespace Brimwold;

/// <summary>A rule of a challenge.</summary>
public sealed class ChallengeInfoTypeCtrl : Component
{
    public Image Image_Icon = null!;
    public Text Text_Info = null!;

    public void SetType(int id)
    {
        // An unknown id leaves icon and text untouched, so they keep what they showed before.
        if (CsvAssistant.GetchallengeTypeCsv().GetRowByKey(id) is not { } row)
        {
            GLog.LogError("{0} == there is no rule {1}.", GetType().Name, id);
            return;
        }
        Image_Icon.Sprite = SpriteManager.GetUICommon(row.Icon);
        Text_Info.Value = $"{UIAssistant.GetChallengeRuleName(row)} : {MultiLanguageAssistant.GetLanguage(row.DescId)}";
    }
}
