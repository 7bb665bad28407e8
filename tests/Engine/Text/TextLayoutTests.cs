/*
 * Checks how TextLayout turns a TextRequest into lines, letters and places. The constructor starts
 * App over the content folder, and each test then builds a layout from a request and reads Lines,
 * Letters, CaretOf or PlaceOf; Seen joins the letters to strings that can be compared. Where
 * breaks, sizes or widths are expected, the numbers hold for the fonts in use, so other fonts may
 * change them. A layout can be used again through Set, which several tests rely on. The collection
 * keeps these tests from running at the same time as others that use the static App.
 */
namespace Brimwold.Engine.Tests;

/// <summary>With the real fonts: those of the content, and those of the system for what they lack.</summary>
[Collection("Engine")]
public sealed class TextLayoutTests : EngineTest
{
    /// <summary>
    /// xUnit makes a new instance for each case, so App starts anew before every one of them.
    /// </summary>
    public TextLayoutTests() => App.Start(new AppOptions { Content = FolderFiles.Find() });

    /// <summary>The lines as they are seen, from left to right.</summary>
    static string Seen(TextLayout layout, string language = "EN")
    {
        // LettersOf gives what stands on the line after breaking, so tags are absent and so is the
        // space at which a line broke. Character is a whole code point, which may need two chars;
        // hence ConvertFromUtf32 and not a cast.
        var lines = layout.Lines.Select(line => string.Concat(layout.LettersOf(line).ToArray().Select(letter => char.ConvertFromUtf32(letter.Character))));
        return string.Join("|", lines);
    }

    /// <summary>
    /// The size is 40 where none is asked for, so a Chinese or Japanese sign is about 40 wide: 330
    /// holds eight of them, 200 holds five. Where a line ends earlier, a rule forbids the later
    /// break. At 200 "ちょっと" stops after four signs, as a fifth would leave the small "っ" to open
    /// the next line, and "1250个" stays whole although its digits would partly fit.
    /// </summary>
    [Theory]
    [InlineData("EN", 500, Align.Left, "Too fast. Take a breath, then try again.", "Too fast. Take a breath, then|try again.")]
    // In the middle the lines are equally long, and end behind a sign.
    [InlineData("EN", 500, Align.Center, "Too fast. Take a breath, then try again.", "Too fast. Take a breath,|then try again.")]
    [InlineData("EN", 900, Align.Center, @"Two\nlines, <color=red>one red</color>, <b>3 < 5</b>", "Two|lines, one red, 3 < 5")]
    [InlineData("FRA", 280, Align.Left, "Tout est à toi\u202F! 50\u00A0% de plus", "Tout est à toi\u202F!|50\u00A0% de plus")]
    [InlineData("CN_s", 330, Align.Left, "这一步没走通。请关掉窗口，再打开试试。", "这一步没走通。请|关掉窗口，再打开|试试。")]
    [InlineData("CN_s", 160, Align.Left, "先看看“东西”到了没有。", "先看看|“东西”到|了没有。")]
    [InlineData("CN_s", 200, Align.Left, "付款成功，得到1250个金币和30颗钻石！", "付款成功，|得到1250个|金币和30颗|钻石！")]
    [InlineData("CN_s", 200, Align.Center, "装填时间-10%", "装填时间|-10%")]
    [InlineData("CN_s", 420, Align.Center, "复活后攻击提高25%，跑得也更快。", "复活后攻击提高25%，|跑得也更快。")]
    [InlineData("JPN", 260, Align.Left, "メッセージとホットミルクを届ける", "メッセージと|ホットミルク|を届ける")]
    [InlineData("JPN", 200, Align.Left, "ちょっと待ってって、言ったのに。", "ちょっと|待ってっ|て、言った|のに。")]
    [InlineData("JPN", 700, Align.Center, "いま帰ると、今回拾ったものはすべてなくなります。", "いま帰ると、今回|拾ったものはすべてなくなります。")]
    [InlineData("JPN", 500, Align.Center, "使ったゴールドと型紙はすべて返ってきます。", "使ったゴールドと|型紙はすべて返ってきます。")]
    [InlineData("KOR", 400, Align.Center, "잘 안 됐어요. 창을 닫았다가 다시 열어 주세요.", "잘 안 됐어요.|창을 닫았다가|다시 열어 주세요.")]
    [InlineData("THA", 480, Align.Left, "ไม่สำเร็จ ปิดหน้าต่างแล้วเปิดใหม่นะ", "ไม่สำเร็จ|ปิดหน้าต่างแล้วเปิดใหม่นะ")]
    public void LinesBreakByTheRulesOfTheLanguage(string language, float width, Align align, string text, string lines)
    {
        var layout = new TextLayout(new(text) { Width = width, Align = align, Language = language });
        Assert.Equal(lines, Seen(layout));
        Assert.True(layout.Fits);
        // Counts chars of the request, not letters on the screen: tags, the two chars of an
        // escaped \n and the swallowed spaces are all included once everything fits.
        Assert.Equal(text.Length, layout.VisibleCharacters);
    }

    /// <summary>
    /// The expected strings hold the joined shapes of the letters, in the order seen from the left.
    /// Numbers and Latin words keep their own direction inside the reversed line: in "06س 25د" the
    /// 06 comes first and so stands at the far right, still as 06. Brackets are mirrored, so that «
    /// opens the text at the right as ».
    /// </summary>
    [Theory]
    [InlineData("أنت ترتاح، 24 Lv3.", ".24 Lv3 ،ﺡﺎﺗﺮﺗ ﺖﻧﺃ")]
    [InlineData("«كلها لك» {0} (3/5)!", "!{0} (3/5) «ﻚﻟ ﺎﻬﻠﻛ»")]
    [InlineData("06س 25د", "ﺩ25 ﺱ06")]
    [InlineData("260.5/ساعة", "ﺔﻋﺎﺳ/260.5")]
    [InlineData("١٢٫٥ كم", "ﻢﻛ ١٢٫٥")]
    public void ArabicIsJoinedAndRunsFromTheRight(string text, string seen) =>
        Assert.Equal(seen, Seen(new TextLayout(new(text) { Language = "KSA" })));

    [Fact]
    public void ArabicLinesEndTogetherOnTheRight()
    {
        // The room is far wider than the text. The longer line still begins at 0, so the block as
        // a whole keeps to the left, and only within it do the lines share their right edge.
        var lines = new TextLayout(new("قطعة عتاد، من الأخضر إلى\nالبنفسجي") { Width = 2000, Align = Align.TopLeft, Language = "KSA" }).Lines;
        Assert.Equal(0, lines[0].Place.X, 5f);
        Assert.Equal(lines[0].Place.X + lines[0].Width, lines[1].Place.X + lines[1].Width, 5f);
    }

    /// <summary>
    /// A text of n chars has n + 1 caret places. In "ق12" place 0 is at the right edge; the digits
    /// run from left to right beside the letter, so place 1 is leftmost, then 2, then 3 between the
    /// digits and the letter: "1 2 3 0".
    /// </summary>
    [Theory]
    [InlineData("قهوة", "4 3 2 1 0")]
    [InlineData("ق  ", "3 2 1 0")]
    [InlineData("ق12", "1 2 3 0")]
    [InlineData("ق a b ه", "7 6 2 3 4 5 1 0")]
    [InlineData("ق (3/5) ه", "9 8 2 3 4 5 6 7 1 0")]
    [InlineData("ab", "0 1 2")]
    public void EachPlaceInArabicHasACaretOfItsOwn(string text, string fromTheLeft)
    {
        var layout = new TextLayout(new(text) { Px = 100, Language = "KSA" });
        var places = Enumerable.Range(0, text.Length + 1).OrderBy(i => layout.CaretOf(i).X).ToList();
        Assert.Equal(fromTheLeft, string.Join(" ", places));
        // Sorting alone would also accept two carets at the same X, so neighbours must lie more
        // than 5 apart.
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(layout.CaretOf(pair.Second).X > layout.CaretOf(pair.First).X + 5));
    }

    [Theory]
    [InlineData(Align.Left)]
    [InlineData(Align.Center)]
    public void TypedWordThatIsTooLongIsTorn(Align align)
    {
        const string text = "See example.com/a-very-long-address?of=<b>something</b> there";
        // Plain turns the tags into ordinary letters, which is why <b> is expected among those
        // seen.
        var request = new TextRequest(text) { Width = 300, Align = align, Plain = true, Language = "EN" };
        var layout = new TextLayout(request);
        Assert.Equal((40, true), (layout.Px, layout.Fits));
        // The lower bound rules out empty lines, the upper one leaves 1 for rounding.
        Assert.All(layout.Lines, line => Assert.InRange(line.Width, 1, 301));
        // Breaks swallow spaces and tearing adds none, so without spaces and line marks both sides
        // must hold the same letters: nothing lost, nothing doubled, no hyphen put in.
        Assert.Equal(text.Replace(" ", ""), Seen(layout).Replace("|", "").Replace(" ", ""));
        layout.Set(request with { Width = 1100 });
        // Both sides lose the difference between a space and a break. Only a tear inside a word
        // would still show, as a space too many.
        Assert.Equal("See|example.com/a-very-long-address?of=<b>something</b>|there".Replace('|', ' '), Seen(layout).Replace('|', ' '));
    }

    [Fact]
    public void FullStopStandsCloseToItsArabicWord()
    {
        var layout = new TextLayout(new("نظرة.") { Language = "KSA" });
        // Letters come from left to right, so the full stop, last in the text, is letters[0] and
        // the last letter of the word is letters[1].
        var letters = layout.LettersOf(layout.Lines[0]);
        Assert.Equal('.', letters[0].Character);
        Assert.Equal(0, letters[1].Glyph.Kerning(letters[0].Glyph));
    }

    /// <summary>
    /// The numbers are places in Letters. In the first word the tone is typed after the vowel, in
    /// the second before it; it must stand above in both.
    /// </summary>
    [Theory]
    [InlineData("ที่", 2, 1)]
    [InlineData("น้ำ", 1, 2)]
    public void ThaiToneStandsOverTheVowel(string text, int tone, int vowel)
    {
        var letters = new TextLayout(new(text) { Language = "THA" }).Letters;
        var (above, below) = (letters[tone], letters[vowel]);
        // Bounds count downwards and Shift upwards, hence the minus signs: the lower edge of the
        // tone must be higher than the upper edge of the vowel.
        Assert.True(-above.Glyph.Outline!.Bounds.Bottom * above.Glyph.Scale + above.Shift.Y > -below.Glyph.Outline!.Bounds.Top * below.Glyph.Scale);
    }

    /// <summary>
    /// Turkish keeps its two letters apart, i to İ and ı to I, and the German ß becomes two
    /// letters, so the text seen can be longer than the one given.
    /// </summary>
    [Theory]
    [InlineData("TUR", "Yeni silah, ılık <color=red>çay</color>", "YENİ SİLAH, ILIK ÇAY")]
    [InlineData("TUR", "Brimwold’dan selam, Ali", "BRIMWOLD’DAN SELAM, ALİ")]
    [InlineData("GER", "Größe", "GRÖSSE")]
    public void CapitalsFollowTheLanguage(string language, string text, string seen) =>
        Assert.Equal(seen, Seen(new TextLayout(new(text) { Capitals = true, Language = language })));

    [Fact]
    public void ShrinksInWholeStepsUntilItFits()
    {
        var request = new TextRequest("Too fast. Take a breath, then try again.") { Px = 60, Width = 500, Height = 100, Language = "EN" };
        var layout = new TextLayout(request);
        // Two lines take 2.15 times the size: 46 gives 98.9 and fits into 100, 47 would give
        // 101.05.
        Assert.Equal(46, layout.Px);
        // On one line the text is still too wide at 36, where shrinking stops if no MinPx is
        // given, so Fits is false. With MinPx 20 it may go on and fits at 31.
        layout.Set(request with { Wrap = false, Height = null });
        Assert.Equal((36, 1, false), (layout.Px, layout.Lines.Count, layout.Fits));
        layout.Set(request with { Wrap = false, Height = null, MinPx = 20 });
        Assert.Equal((31, 1, true), (layout.Px, layout.Lines.Count, layout.Fits));
    }

    [Fact]
    public void WhiteHalvesOfWideSignsStandOutsideTheLine()
    {
        var plain = new TextLayout(new("东西") { Language = "CN_s" });
        var signs = new TextLayout(new("「东西」") { Language = "CN_s" });
        // Each sign is 40 wide, half of it white. Counted in full the two would add 80; with the
        // white halves outside the line only about 40 are left. The opening sign therefore begins
        // left of zero.
        Assert.InRange(signs.Width, plain.Width + 30, plain.Width + 60);
        Assert.True(signs.Lines[0].Place.X < -10);
    }

    [Fact]
    public void EveryLineAndCharacterIsFoundAgain()
    {
        // Places count chars of the request with its tags: the first tag takes 0 to 10, "one" 11
        // to 13, the icon's tag begins at 23, the line break is 30, "two" starts at 31 and the end
        // is 36.
        var layout = new TextLayout(new("<color=red>one</color> <q=exp>\ntwo  ") { Px = 100, Language = "EN", Align = Align.TopLeft });
        Assert.Equal([11, 31], layout.Lines.Select(line => line.Start));
        Assert.Equal(layout.Lines[1].Place, layout.PlaceOf(31));
        // Spaces at the end of a text keep their width, so a caret moves on behind them.
        Assert.True(layout.PlaceOf(36).X > layout.PlaceOf(35).X);
        var (index, name) = Assert.Single(layout.Icons);
        Assert.Equal("exp", name);
        // The icon stands a space behind "one", whose end is place 14, and is about as wide as the
        // size of 100, which it must leave free up to the right edge.
        Assert.InRange(layout.PlaceOf(index).X, layout.PlaceOf(14).X + 10, layout.Width - 99);
        // What comes first in Arabic stands at the right.
        var arabic = new TextLayout(new("<q=exp> يكفي لبطاقة") { Px = 100, Language = "KSA", Align = Align.TopLeft });
        Assert.Equal(arabic.Width - 100, arabic.PlaceOf(arabic.Icons[0].Index).X, 15f);
    }

    [Fact]
    public void WhatStandsBelowTheRoomIsNotVisible()
    {
        // The size is 40 already and MinPx forbids less. Two lines take 86 of the 90, the third
        // has no room, and what stays visible is "one", "two" and their two line breaks: 8 chars.
        var layout = new TextLayout(new("one\ntwo\nthree") { MinPx = 40, Height = 90, Align = Align.Top, Language = "EN" });
        Assert.False(layout.Fits);
        Assert.Equal(8, layout.VisibleCharacters);
    }

    [Fact]
    public void UnknownCharacterIsABoxAndToldOnce()
    {
        // \U takes exactly eight digits, so the "a" is a letter between two equal characters for
        // private use. Width above 150 shows that both take room, and the single message that the
        // second is not told again.
        var layout = new TextLayout(new("\U000F1234a\U000F1234") { Px = 100, Language = "EN" });
        Assert.True(layout.Width > 150);
        Assert.Contains("U+F1234", Assert.Single(Logged).Text);
    }

    [Fact]
    public void NumberThatChangesAllTheTimeLeavesNoGarbage()
    {
        // The strings are made beforehand, so that only the work of the layout is measured.
        var texts = Enumerable.Range(1000, 200).Select(i => i.ToString()).ToArray();
        var layout = new TextLayout();
        void Run()
        {
            foreach (var text in texts) layout.Set(new(text) { Width = 200, Height = 50, Language = "EN" });
        }
        // The first run lets the buffers grow and fills what is kept; only the second has to get
        // by without a single new byte. The counter is that of this thread, so other threads don't
        // disturb it.
        Run();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
