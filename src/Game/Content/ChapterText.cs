namespace Brimwold;

/// <summary>How a chapter is shown.</summary>
public static class ChapterText
{
    /// <summary>Its number and its name. Our own letters keep away from the point by themselves, Arabic ones don't.</summary>
    public static string GetTitle(int id)
    {
        string gap = LanguageManager.Instance.CurrentLanguage == LanguageType.Arabic ? " " : "";
        return $"{id}.{gap}{MultiLanguageAssistant.GetLanguage($"ChapterName_{id:D3}")}";
    }

    public static string GetInfo(int id) => MultiLanguageAssistant.GetLanguage($"ChapterInfo_{id}");

    /// <param name="path">From the table of missions.</param>
    public static Sprite GetIcon(string path)
    {
        if (Assets.Load<Sprite>(path) is { } sprite) return sprite;
        GLog.LogError("Chapter == there is no picture {0}.", path);
        return Sprites.Missing;
    }

    /// <summary>The same picture as a figure, in which everybody is alive.</summary>
    public static string GetFigure(string path) => Path.GetFileName(path);
}
