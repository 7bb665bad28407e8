namespace Brimwold;

/// <summary>Keeps a name as short as the server stores it. The limit counts bytes, so that a Chinese name is as wide as a Latin one.</summary>
public sealed class CheckNameLengthCtrl : Component
{
    const int BytesOfHalf = 3;

    /// <summary>Bytes of UTF-8.</summary>
    public int Character_Limit;

    /// <summary>The one on its own node unless another is named.</summary>
    public InputField? input;

    public void Check()
    {
        if (input.Alive()) input.Value = CutToByteLimit(input.Value);
    }

    /// <summary>A sign that takes two characters counts as two, and is never cut in half.</summary>
    public string CutToByteLimit(string text)
    {
        int bytes = 0, length = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            bytes += rune.IsBmp ? rune.Utf8SequenceLength : 2 * BytesOfHalf;
            if (bytes > Character_Limit) break;
            length += rune.Utf16SequenceLength;
        }
        return text[..length];
    }

    protected override void Wake()
    {
        input ??= Get<InputField>();
        if (input == null) return;
        input.Cut = CutToByteLimit;
        Check();
    }
}
