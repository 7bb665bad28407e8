/*
 * Checks that settings survive restarts, damage and a disk that refuses. The tests set values
 * through Prefs, restart or step the engine, and then compare both what Prefs returns and what
 * lies in the folder. Logged keeps its entries over a restart, so its count shows how often
 * trouble was told.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class PrefsTests : DataFolderTest
{
    /// <summary>
    /// Hides System.IO.File in this class, which is why that one is written in full.
    /// </summary>
    string File => PathOf("prefs.json");

    [Fact]
    public void ValuesSurviveARestartExactly()
    {
        string text = "领取 \"a\\b\"\n\t🎁\u0001", large = new('1', 500_000);
        Prefs.SetText("text", text);
        Prefs.SetText("large", large);
        Prefs.SetText("empty", "");
        Prefs.SetInt("int", int.MinValue);
        // One more than 2 to the power of 53, which a double cannot hold, so a detour through one
        // would change it.
        Prefs.SetLong("long", 9_007_199_254_740_993);
        Prefs.SetFloat("float", 0.1f);
        Prefs.SetInt("gone", 1);
        Prefs.Delete("gone");
        // No save was asked for; the values must reach the disk without it.
        Restart();
        Assert.Equal((text, large, "", int.MinValue, 9_007_199_254_740_993, 0.1f),
            (Prefs.GetText("text"), Prefs.GetText("large"), Prefs.GetText("empty", "x"), Prefs.GetInt("int"), Prefs.GetLong("long"), Prefs.GetFloat("float")));
        Assert.False(Prefs.Has("gone"));
        // The fallback is given for a missing key and also for a text that is no number.
        Assert.Equal((7, 7, 7f), (Prefs.GetInt("gone", 7), Prefs.GetInt("text", 7), Prefs.GetFloat("text", 7)));

        Prefs.DeleteAll();
        Restart();
        Assert.False(Prefs.Has("text"));
    }

    [Fact]
    public void ChangesAreWrittenWhileTheGameRuns()
    {
        Prefs.SetInt("level", 3);
        StepUntil(() => System.IO.File.Exists(File));
        Prefs.SetInt("level", 4);
        Prefs.Save();
        // Numbers are stored as quoted text. Save writes while the game is stepped, whereas after
        // SaveNow the file must be right at once.
        StepUntil(() => System.IO.File.ReadAllText(File).Contains("\"4\""));
        Prefs.SetInt("level", 5);
        Prefs.SaveNow();
        Assert.Contains("\"5\"", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void OnlyAFullDiskTakesTheRoomThatIsHeldForIt()
    {
        var room = new FileInfo(PathOf("room"));
        long held = room.Length;
        // A file is no folder.
        Assert.Throws<IOException>(() => SafeFile.Write(Path.Combine(room.FullName, "record"), [1]));
        // FileInfo keeps the length it has read until it is refreshed.
        room.Refresh();
        Assert.Equal((held, true), (room.Length, held > 0));
    }

    /// <summary>
    /// The first text breaks off in its third line. A number as value and a list are valid JSON but
    /// no settings, so there only the file is named.
    /// </summary>
    [Theory]
    [InlineData("{\n  \"a\": \"1\",\n  \"b\": \"2", "line 3")]
    [InlineData("", "line 1")]
    [InlineData("{\"a\": 5}", "prefs.json")]
    [InlineData("[]", "prefs.json")]
    [InlineData("{\"a\": \"1\"} {", "line 1")]
    public void DamagedFileIsSetAsideAndToldOnce(string content, string place)
    {
        // Stopped first, so that the running engine does not write over the damaged content.
        App.Stop();
        System.IO.File.WriteAllText(File, content);
        Restart();
        // Nothing is taken over from a damaged file, even where "a" could still be read.
        Assert.False(Prefs.Has("a"));
        Assert.Contains(place, Assert.Single(Logged).Text);
        Assert.Equal(content, System.IO.File.ReadAllText(File + ".damaged"));

        Prefs.SetInt("a", 2);
        Restart();
        Assert.Equal(2, Prefs.GetInt("a"));
        Assert.Single(Logged);
    }

    /// <summary>The settings as they were at the last good start.</summary>
    [Theory]
    [InlineData("a wrong byte")]
    [InlineData("half a file")]
    [InlineData("no file")]
    public void TheLastGoodCopyGoesOn(string damage)
    {
        for (int i = 0; i < 2; i++)
        {
            Prefs.SetText("order", "not confirmed yet");
            // This good start comes after "order" was set, so the copy it leaves contains it.
            Restart();
            Prefs.SetInt("later", i);
            App.Stop();
            string text = System.IO.File.ReadAllText(File);
            // Turning "not" into "now" leaves valid JSON of the same length, which parsing alone
            // cannot tell from a good file.
            if (damage == "no file") System.IO.File.Delete(File);
            else System.IO.File.WriteAllText(File, damage == "a wrong byte" ? text.Replace("not", "now") : text[..20]);
            Restart();
            Assert.Equal("not confirmed yet", Prefs.GetText("order"));
            Assert.Equal(i + 1, Logged.Count);
        }
        // The second damaged file must not replace the first; a missing file leaves nothing to set
        // aside.
        Assert.Equal(damage == "no file" ? 0 : 2, Directory.GetFiles(Folder, "*.damaged*").Length);
    }

    [Fact]
    public void WhatCannotBeWrittenIsToldOnceAndWrittenLater()
    {
        // A folder in its place stands for a disk that refuses.
        Directory.CreateDirectory(File);
        Prefs.SetInt("coins", 5);
        StepUntil(() => Logged.Count > 0);
        Prefs.Save();
        for (int i = 0; i < 50; i++) { App.Step(); Thread.Sleep(1); }
        Assert.Single(Logged);
        Directory.Delete(File);
        Restart();
        // The value was kept in memory through the failed writes and reached the disk once the
        // folder was gone.
        Assert.Equal(5, Prefs.GetInt("coins"));
        App.Stop();
        Assert.Empty(Directory.GetFiles(Folder, "*.tmp"));
    }
}
