namespace Brimwold;

/// <summary>The languages of the game; their numbers are stored.</summary>
public enum LanguageType
{
    English, Spanish, ChineseSimplified, ChineseTraditional, Japanese, French, German, Italian, Russian, Arabic, Korean, Vietnamese, Indonesian,
    Portuguese, Thai, Turkish,
}
