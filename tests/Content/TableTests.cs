/*
 * Tests the table checks by breaking the real content: EditedFiles lays wrong cells over it, and
 * the reports are compared with the expected ones. Mistakes in meaning are tested together in one
 * run, cells that cannot be read in another. Two further tests compare the tables of a release
 * with their sources and try a downloaded table against the packaged ones.
 */
using Brimwold.Engine;

namespace Brimwold.Content.Tests;

/// <summary>
/// Belongs to the same collection as ContentTests, so that the two classes do not run at the same
/// time.
/// </summary>
[Collection("Content")]
public sealed class TableTests
{
    /// <summary>Table, key and column of a cell, what is written there, and what the check says; … stands for numbers of balance.</summary>
    static readonly (string Table, string Key, string Column, string Value, string Problem)[] Mistakes =
    [
        ("Fx", "1028", "ResourceId", "0", "is empty"),
        ("Fx", "1028", "LifeTime", "-2", "must be -1/0.., not -2"),
        ("Mission", "2", "BgMusicId", "77", "must be Sound, not 77"),
        ("Mission", "3", "FinishReward", "2,75|5", "number of values must be 2, not 1"),
        ("Mission", "3", "Goal", """{"Type":1}""", "Type 1 needs KillId"),
        ("Mission", "4", "TimePart", "0|30", "one time for each wave and one for the end"),
        ("Mission", "1", "ItemPoison", "30,0", "30,0 lies outside"),
        ("Wave", "10001", "CircleRefreshType", "", "a ring without a shape"),
        ("Wave", "10003", "DotMonsterPool", "20001", "would stay for ever"),
        ("Wave", "10006", "RecycleMonster", "11001|11002|11003|11004", "20001 would still be there when the bosses come"),
        ("Wave", "10007", "BossPool", "30015|30015", "number of groups must be 3, not 2"),
        ("Wave", "100010", "RecycleMonster", "11015|40001", "11002 would stay when the bosses have fallen"),
        ("MissionBox", "2", "WaveId", "20010", "is a wave of another chapter"),
        ("MissionBox", "4", "Timedescribe", "5", "its wave begins after 225 seconds"),
        ("Entity", "20001", "ControllerParam", """{"Duration":1,"Speed":2}""", "nobody reads Speed"),
        ("Entity", "11001", "MoveSpeedLimit", "", "is below its speed"),
        ("Weapon", "10012", "limit_skill_active", "", "must name the level before"),
        ("Weapon", "10021", "limit_skill_active", "-1", "is never offered, and no equipment brings it"),
        ("Weapon", "10032", "UniqIds", "4", "must be its group, 3"),
        ("Weapon", "12061", "limit_skill_passive", "3|1", "the card of this supply has no room for one more weapon; free are …"),
        ("Weapon", "53101", "FireSound", "5111", "nobody hears it: what a monster shoots sounds by the CreatSound of its bullet"),
        ("Supply", "11013", "EvoWeaponSkillId", "35", "must be 1|35"),
        ("Supply", "11014", "EvoIcon", "w01", "must be w01|w35"),
        ("Weapon", "10013", "Icon", "w99", "there is no path Game/UI/WeaponIcon/ w99"),
        ("Weapon", "10015", "DescId", "23013", "\"Damage +25%\" is +…"),
        ("Weapon", "10355", "ApRate", "1.5", "hurts less than the level before"),
        ("Supply", "11012", "Params", """{"ApRat":1.1}""", "must be Stats/AdditionSkill/GetGold/HpRecoverPercent, not ApRat"),
        ("Bullet", "100212", "HitMiddleTime", "0", "would hurt in every frame"),
        ("Bullet", "100111", "PrefabId", "22001", "Game/Rig/m12001 has no row in art/fx/series.csv"),
        ("Stats", "ApRate", "MergeType", "1", "must be 2"),
        ("SevenDayActiveReward", "3", "NeedActive", "70", "70 does not rise"),
        ("ColorDamage", "1", "colorNum", "#FFF", "there is no color #FFF"),
        ("Item", "6", "iconId", "Item_None", "there is no sprite items Item_None"),
        ("EquipUpgradeCfg", "3", "cost_coin_total", "300", "adds up to …"),
        ("Talent", "2008", "IconPath", "Talent_BigBite_gray", "has no grey twin"),
        ("Shop", "201", "IapId", "com.quarn.vendrix_O1_1", "must be in small letters"),
        ("LimitGiftPack", "1", "ShopId", "6,201|30,202|20,203|-1,204", "must rise and end with -1"),
        ("SevenDayTask", "101", "Describe", "17", "the text does not tell how much"),
        ("PanelUI", "55", "Name", "ShopPopp", "WindowID calls it ShopPop"),
        ("guide", "402", "guideTrigger", "4:301", "is not the step before"),
    ];

    /// <summary>What is wrong with these shows elsewhere: others are left without anybody who asks for them, or without a translation.</summary>
    static readonly Edit[] Changes =
    [
        new("tables/Sound.battle.csv", "5149", "Path", "Sound/Dash"), new("tables/EquipAvatar.csv", "5", "attackAnimation", "Atk_Knife"),
        new("text/battle.csv", "17", "GER", ""), new("text/battle.csv", "17", "FRA", "Avec !"), new("text/battle.csv", "24002", "EN", "Nightcap"), new("text/battle.csv", "23012", "GER", "Schrotkugeln +1, für alle, die immer noch nicht schlafen wollen"), new("tables/Supply.csv", "11013", "EvoIcon", "w35"),
    ];

    /// <summary>What else is wrong after all this.</summary>
    static readonly string[] Consequences =
    [
        "Talent_NotYet.svg nobody asks for this picture", "Talent_NotYet_gray.svg nobody asks for this picture", "battle.csv id: nobody asks for text 23015",
        "ChinaAndCoins.ogg nobody asks for this sound", "hero.svg nobody asks for Atk_Bat",
        "Supply.csv NameId: Entity 11001 is called Nightcap, too", "ShopPop.xml this window has no row in PanelUI", "battle.csv \"Evolves with\" is not translated to GER", "battle.csv FRA: a line may end before \"!\": write a narrow blank that holds (U+202F)",
        "battle.csv GER: too long for its card, above all \"Schrotkugeln +1, für alle, die immer noch nicht schlafen wollen\": it is shown at size 35; 38 is the least",
    ];

    /// <summary>
    /// The report must match the expected list exactly: a mistake that goes unseen fails the test,
    /// and so does a report that is not listed. A new row in Mistakes may therefore need further
    /// lines in Consequences, when the changed cell has effects elsewhere.
    /// </summary>
    [Fact]
    public void MistakesOfTheGameDataAreFound()
    {
        // A row names its table without folder and extension: "Fx" becomes tables/Fx.csv. Files
        // that do not fit this pattern, such as those in text/, are edited through Changes with
        // their whole path.
        var edits = Mistakes.Select(mistake => new Edit($"tables/{mistake.Table}.csv", mistake.Key, mistake.Column, mistake.Value));
        var found = Checks.RunTables(new EditedFiles(FolderFiles.Find()!, [.. edits, .. Changes]));
        // The first row becomes "Fx.csv ResourceId: is empty". The key is not part of the line,
        // and the reports are made distinct below while this list is not, so no two entries may
        // give the same line.
        string[] expected = [.. Mistakes.Select(mistake => $"{mistake.Table}.csv {mistake.Column}: {mistake.Problem}").Concat(Consequences).Order()];
        var told = found.Select(problem => $"{Path.GetFileName(problem.File)} {problem.Text}");
        // A report that begins like an expected line ending in … is replaced by that line, so
        // "adds up to" matches with whatever number follows. Distinct comes after this, since
        // reports that differ only in such numbers become equal. A report without a match keeps
        // its own text and shows up in the difference.
        Assert.Equal(expected, told.Select(text => Array.Find(expected, line => line[^1] == '…' && text.StartsWith(line[..^1])) ?? text).Distinct().Order());
    }

    /// <summary>References into tables that cannot be read would only hide what is wrong.</summary>
    [Fact]
    public void WhatCannotBeReadIsToldAlone()
    {
        var found = Checks.RunTables(new EditedFiles(FolderFiles.Find()!,
            new("tables/Fx.csv", "1028", "Scale", "1,5"), new("tables/Level.csv", "4", "id", "3"), new("tables/Level.csv", "5", "Rewards", "1,x"), new("tables/Level.csv", "7", "id", "07"), new("tables/Weapon.csv", "10012", "Params", "{")));
        // Only the place and the column are compared; the first two parts between ": " hold them,
        // and the wording behind is free. The expected list must be written in sorted order.
        Assert.Equal(["tables/Fx.csv:3: Scale", "tables/Level.csv:5: id", "tables/Level.csv:6: Rewards", "tables/Level.csv:8: id", "tables/Weapon.csv:3: Params"],
            found.Select(problem => string.Join(": ", problem.ToString().Split(": ")[..2])).Order());
    }

    [Fact]
    public void ReleasesCarryTheSameTables()
    {
        using var sources = FolderFiles.Find()!;
        var release = new ReleaseFiles(sources);
        var paths = release.List("").Where(path => path.StartsWith(BasicCsv.Folder, StringComparison.Ordinal)).ToList();
        // The loop below visits only what the release lists, so a table missing there would go
        // unnoticed without this count.
        Assert.Equal(TableList.All.Count, paths.Count);
        // The release lists its tables with .bytes at the end, while Read takes the path without
        // it, as in CsvData/DynamicCsv/Item.
        foreach (var path in paths.Select(path => path[..^".bytes".Length]))
            Assert.Equal(new TableTexts(sources).Read(path), new TableTexts(release).Read(path));
        // Nothing listed under ui may have "debug" in its path, in whatever case.
        Assert.DoesNotContain(release.List("ui"), static path => path.Contains("debug", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>New tables are accepted when all references between them and the packaged ones lead somewhere.</summary>
    [Theory]
    [InlineData("\n37,", "\n37,", true)]
    [InlineData("\n37,", "\n3737,", false)]
    [InlineData("\n37,", "\n36,", false)]
    public void DownloadedTablesMustFitTheOthers(string before, string after, bool fits)
    {
        using var sources = FolderFiles.Find()!;
        // Fit is handed nothing but the download folder, so the packaged tables are opened
        // beforehand.
        TableTexts.Open(sources);
        var folder = Directory.CreateTempSubdirectory("brimwold").FullName;
        try
        {
            // The line break in front ties the match to the start of a row, so an id such as 137
            // stays as it is. Replacing the text by itself gives the valid case; the other two
            // take the id 37 away from its row. The folder holds this one table, written encrypted
            // as a download.
            File.WriteAllText(Path.Combine(folder, "Item.bytes"), TextCipher.Encrypt(new TableTexts(sources).Read("CsvData/DynamicCsv/Item")!.Replace(before, after)));
            Assert.Equal(fits, DownloadedTables.Fit(folder));
        }
        finally { Directory.Delete(folder, true); }
    }
}
