/*
 * Checks caret, selection, erasing, inserting and the length limit of TextEdit. Each case is a
 * picture of the text with marks in it: KeysEdit reads the marks into positions, performs one key
 * and has Picture draw the result for comparison.
 */
namespace Brimwold.Engine.Tests;

public sealed class TextEditTests
{
    /// <summary>The text with the caret as | and the other end of a selection as [.</summary>
    static string Picture(TextEdit edit)
    {
        string text = edit.Text.Insert(edit.Caret, "|");
        // The caret's mark is already in the text and moves all behind it by one, hence the 1 for
        // an anchor further on.
        return edit.Anchor == edit.Caret ? text : text.Insert(edit.Anchor + (edit.Anchor > edit.Caret ? 1 : 0), "[");
    }

    [Theory]
    [InlineData("abc|", "left", "ab|c")]
    [InlineData("|abc", "left", "|abc")]
    [InlineData("ab cd, ef|", "left word", "ab cd, |ef")]
    [InlineData("|ab cd", "right word", "ab| cd")]
    [InlineData("a|bc", "right select", "a[b|c")]
    [InlineData("a[b|c", "left", "a|bc")]
    [InlineData("a[b|c", "x", "ax|c")]
    [InlineData("a[b|c", "back", "a|c")]
    [InlineData("ab cd|", "back word", "ab |")]
    [InlineData("|ab", "delete", "|b")]
    [InlineData("|ab", "back", "|ab")]
    [InlineData("a👩‍🚀é|", "left", "a👩‍🚀|é")]
    [InlineData("a👩‍🚀|", "back", "a|")]
    [InlineData("a|c", "b\r\n\tb", "abb|c")]
    public void KeysEdit(string before, string key, string after)
    {
        var edit = new TextEdit();
        edit.Set(before.Replace("|", "").Replace("[", ""));
        int caret = before.IndexOf('|'), anchor = before.IndexOf('[');
        // A case must write [ before |, as the caret's index is lowered by one for the removed [:
        // a[b|c gives anchor 1 and caret 2.
        edit.Select(anchor < 0 ? caret : anchor, anchor < 0 ? caret : caret - 1);

        bool word = key.EndsWith(" word"), select = key.EndsWith(" select");
        switch (key.Split(' ')[0])
        {
            case "left": edit.Step(false, word, select); break;
            case "right": edit.Step(true, word, select); break;
            case "back": edit.Erase(false, word); break;
            case "delete": edit.Erase(true, word); break;
            default: edit.Insert(key); break;
        }
        Assert.Equal(after, Picture(edit));
    }

    [Fact]
    public void LimitCountsWhatTheReaderSees()
    {
        var edit = new TextEdit { Limit = 4 };
        edit.Set("ab");
        edit.MoveTo(1, false);
        // The astronaut is several chars but counts as one, so with a and b it and the next sign
        // reach 4, and x is dropped.
        edit.Insert("👩‍🚀新x");
        Assert.Equal("a👩‍🚀新|b", Picture(edit));
        edit.Select(0, 1);
        // Replacing the selected a frees one place, so only x gets in.
        edit.Insert("xyz");
        Assert.Equal("x|👩‍🚀新b", Picture(edit));
    }
}
