namespace Brimwold;

/// <summary>A rule of a challenge.</summary>
public sealed class ChallengeInfoTypeCtrl : Component
{
    public Box m_transform = null!;
    public Image Image_Icon = null!;
    public Text Text_Info = null!;

    /// <returns>How high it is now.</returns>
    public float SetType(int id)
    {
        if (CsvAssistant.GetchallengeTypeCsv().GetRowByKey(id) is not { } row)
        {
            GLog.LogError("{0} == there is no rule {1}.", GetType().Name, id);
            return 0;
        }
        Image_Icon.Sprite = SpriteManager.GetUICommon(row.Icon);
        Text_Info.Value = $"<color=#A6FF00FF>{MultiLanguageAssistant.GetLanguage(row.NameId)}</color> : {MultiLanguageAssistant.GetLanguage(row.DescId)}";
        m_transform.RebuildNow();
        return m_transform.Height;
    }
}
