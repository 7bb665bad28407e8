/*
 * Checks settings whose names are hashed and whose values are encrypted before they go to Prefs.
 * Reading turns this round, and gives the default if a value is absent, damaged or not of the type
 * asked for.
 */
namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class PlayerPrefsEncryptTests : RecordTest
{
    [Fact]
    public void Values_come_back_after_a_restart_and_the_file_tells_nothing_of_them()
    {
        PlayerPrefsEncrypt.SetInt("minus", -5);
        PlayerPrefsEncrypt.SetULong("mask", ulong.MaxValue);
        PlayerPrefsEncrypt.SetString("name", "Lantern Lane 灯笼巷");
        PlayerPrefsEncrypt.SetString("empty", "");
        PlayerPrefsEncrypt.SetString("number", "12");
        Restart();
        Assert.DoesNotMatch("minus|mask|Lantern", File.ReadAllText(Path.Combine(Folder, "prefs.json")));
        Assert.Equal(-5, PlayerPrefsEncrypt.GetInt("minus", 7));
        Assert.Equal(ulong.MaxValue, PlayerPrefsEncrypt.GetULong("mask"));
        Assert.Equal("Lantern Lane 灯笼巷", PlayerPrefsEncrypt.GetString("name"));
        // A stored empty text is a value, so the default is not used.
        Assert.Equal("", PlayerPrefsEncrypt.GetString("empty", "default"));
        // A number stored as text can be read as a number; the name cannot, and gives the default
        // 7.
        Assert.Equal(12, PlayerPrefsEncrypt.GetInt("number"));
        Assert.Equal(7, PlayerPrefsEncrypt.GetInt("name", 7));
        Assert.Equal(7, PlayerPrefsEncrypt.GetInt("absent", 7));
    }

    /// <summary>
    /// Blocks have 16 bytes and are stored as Base64: 16 letters fill one block, 24 characters, and
    /// 17 need two, 32 bytes or 44 characters. Nothing is added to a full block.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("sixteen letters!", 24)]
    [InlineData("seventeen letters", 44)]
    public void A_value_takes_whole_blocks_and_no_more(string value, int length)
    {
        PlayerPrefsEncrypt.SetString("key", value);
        string hash = PlayerPrefsEncrypt.GetHash("key");
        Assert.Matches("^[0-9a-f]{32}$", hash);
        Assert.Equal(length, Prefs.GetText(hash).Length);
    }

    /// <summary>
    /// The first is not Base64 at all; the second is, but its 5 bytes are no whole block.
    /// </summary>
    [Theory]
    [InlineData("no Base64!")]
    [InlineData("c2hvcnQ=")]
    public void A_damaged_value_costs_one_line_and_gives_the_default(string damaged)
    {
        // Written past the encryption, under the hash by which the setting will be looked up.
        Prefs.SetText(PlayerPrefsEncrypt.GetHash("PlayerPrefsMgr_Aws_ExcelList"), damaged);
        Restart();
        Assert.Equal("", PlayerPrefsManager.Instance.ExcelList.Value);
        Assert.Contains("Aws_ExcelList", Assert.Single(Errors));
    }

    [Fact]
    public void Plain_settings_of_the_same_name_are_others()
    {
        Prefs.SetText("key", "plain");
        Assert.False(PlayerPrefsEncrypt.HasKey("key"));
        PlayerPrefsEncrypt.SetInt("key", 1);
        // Removes the entry under the hash; the plain one under "key" itself remains.
        PlayerPrefsEncrypt.DeleteKey("key");
        Assert.False(PlayerPrefsEncrypt.HasKey("key"));
        Assert.Equal("plain", Prefs.GetText("key"));
    }
}
