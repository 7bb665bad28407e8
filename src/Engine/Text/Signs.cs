using System.Globalization;

namespace Brimwold.Engine;

/// <summary>What the breaking of lines must know of a character.</summary>
[Flags]
enum Signs
{
    None = 0,
    Blank = 1,
    /// <summary>A line may break on both sides of it.</summary>
    Ideograph = 2,
    Katakana = 4,
    Digit = 8,
    /// <summary>Never at the end of a line; its white half does not count at the start of one.</summary>
    Opening = 16,
    /// <summary>Its white half does not count at the end of a line.</summary>
    Closing = 32,
    /// <summary>Never at the start of a line.</summary>
    NoStart = 64,
    /// <summary>A good place for a break is behind it.</summary>
    Pause = 128,
    /// <summary>Takes no room and is never seen.</summary>
    Silent = 256,
    Hiragana = 512,
}

static class SignsOf
{
    const string OpeningSigns = "（「『《【“‘";
    const string ClosingSigns = "，。！？、；）」』》】”’";
    const string SmallKana = "ぁぃぅぇぉっゃゅょァィゥェォッャュョ";

    public static Signs Character(int c)
    {
        if (c is ' ' or 0x3000) return Signs.Blank;
        var signs = Signs.None;
        if (IsWide(c)) signs |= Signs.Ideograph;
        if (c is >= 'ぁ' and <= 'ゟ') signs |= Signs.Hiragana;
        if (c is >= 'ァ' and <= 'ー') signs |= Signs.Katakana;
        if (c > 0xFFFF) return signs;

        char letter = (char)c;
        if (CharUnicodeInfo.GetDigitValue(letter) >= 0) signs |= Signs.Digit;
        if (OpeningSigns.Contains(letter)) signs |= Signs.Opening;
        if (ClosingSigns.Contains(letter)) signs |= Signs.Closing | Signs.NoStart | Signs.Pause;
        if ("：…".Contains(letter)) signs |= Signs.NoStart | Signs.Pause;
        if ("％ー".Contains(letter) || SmallKana.Contains(letter)) signs |= Signs.NoStart;
        if (",.!?;:)–—،؟؛".Contains(letter)) signs |= Signs.Pause;
        if (char.IsControl(letter) || CharUnicodeInfo.GetUnicodeCategory(letter) == UnicodeCategory.Format) signs |= Signs.Silent;
        return signs;
    }

    /// <summary>Characters of Chinese and Japanese width; Korean breaks at its blanks.</summary>
    static bool IsWide(int c) => c is
        >= 0x2E80 and <= 0x303E or >= 0x3041 and <= 0x4DBF or >= 0x4E00 and <= 0xA4CF or >= 0xF900 and <= 0xFAFF or
        >= 0xFE30 and <= 0xFE6F or >= 0xFF01 and <= 0xFF60 or >= 0xFFE0 and <= 0xFFE6 or
        >= 0x1F300 and <= 0x1F64F or >= 0x1F900 and <= 0x1F9FF or >= 0x20000 and <= 0x3FFFD;
}
