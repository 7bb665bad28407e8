/*
 * Runs resource packs through their whole life: published in a catalogue, downloaded by group from
 * a fake server, opened, read and unloaded. Publish writes the catalogue into the content the app
 * was started with, while Catalogue puts the packs on the server. Fetch, Load and Read each start
 * an asynchronous call and step the game until its callback has come. The callbacks of downloads
 * and loads write to _heard, which the tests compare as a log, so the order of calls matters.
 */
using System.Text;
using Brimwold.Engine.Tests;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class BundleTests : GameTest
{
    readonly MemoryFiles _files = new();
    readonly FileServer _server = new();
    readonly List<string> _heard = [];

    public BundleTests()
    {
        App.Start(new AppOptions { Content = _files });
        // Both content hosts lead to the same fake server, so the tests hold whichever address the
        // app picks.
        HttpHosts.Serve(new Uri(BuildSettings.ContentTestUrl).Host, _server);
        HttpHosts.Serve(new Uri(BuildSettings.ContentUrl).Host, _server);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Packs_are_fetched_by_groups_and_opened(bool shifted)
    {
        var all = Publish(shifted, ("heroes", ["h1", "h2"]), ("maps", ["m1", "h1"]));
        // The groups name four packs, but h1 is in both and counts once, which leaves three.
        Assert.Equal(3, all.resourceDownloadHelper!.ToDownloadCount);
        all.resourceCheckHelper!.CheckGroupResources("heroes", true, false, (_, found, count, _, _) => Assert.Equal((true, 2), (found, count)));
        Assert.Equal((false, 0f), (all.GetBundleGroup("heroes").IsReady, all.GetBundleGroup("heroes").Progress));

        Fetch(all, "heroes");
        Assert.Equal(["heroes True"], _heard);
        Assert.Equal(["h1.dat", "h2.dat"], _server.Asked);
        // The one pack still to come is m1, because h1 arrived with the other group.
        Assert.Equal((true, 1f, 1), (all.GetBundleGroup("heroes").IsReady, all.GetBundleGroup("heroes").Progress, all.resourceDownloadHelper.ToDownloadCount));

        // The next start knows what is there.
        all = ResourceBundles.CreateInstance();
        // h1 and h2 are found on the disk, so only m1 is missing.
        Assert.Equal((2, 1), (all.BundleCount, all.resourceDownloadHelper!.ToDownloadCount));
        Fetch(all, "maps");
        _heard.Clear();
        Load(all, "heroes");
        Load(all, "maps");
        all.LoadBundleGroupAsyn("maps", Hear);
        // The first group opens two packs and reports after each, hence 0.5 and 1. The second
        // finds h1 open and has only m1 to open, so it reports once. Loading an open group again
        // calls back before the call returns, which is why no steps are needed for the last entry.
        Assert.Equal(["heroes False 0.5", "heroes True 1", "maps True 1", "maps True 1"], _heard);
        all.UnloadBundleGroup("heroes");
        // h1 stays readable because the other group still holds it, while h2 had no other holder.
        Assert.Equal(("h1", null), (Read(all, "asset h1"), Read(all, "asset h2")));
        Assert.True(all.UnloadBundleGroup("maps"));
        // The group is no longer loaded, so a second unload has nothing to do and says so.
        Assert.False(all.UnloadBundleGroup("maps"));
    }

    [Fact]
    public void Four_tries_and_then_the_next_group()
    {
        var all = Publish(false, ("heroes", ["h1"]));
        // As on the first start of all.
        Directory.Delete(Path.GetDirectoryName(ResourceBundles.GetLocalDataPath("h1"))!, recursive: true);
        // Four refusals use up the tries of one download, so the group fails and its pack still
        // counts as missing.
        _server.Failing = 4;
        Fetch(all, "heroes");
        Assert.Equal((4, 1), (_server.Asked.Count, all.resourceDownloadHelper!.ToDownloadCount));
        byte[] whole = _server.Files["h1.dat"];
        // One byte short of the length in the catalogue: the download must fail and leave neither
        // the pack nor a part of it behind.
        _server.Files["h1.dat"] = whole[..^1];
        Fetch(all, "heroes");
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(ResourceBundles.GetLocalDataPath("h1"))!, "h1*"));
        _server.Files["h1.dat"] = whole;
        Fetch(all, "heroes");
        Assert.Equal(["heroes False", "heroes False", "heroes True"], _heard);

        // The file is there but cannot be opened, so the load ends with -1 as its progress. A
        // group nobody knows ends the same way, at once.
        File.WriteAllText(ResourceBundles.GetLocalDataPath("h1"), "damaged");
        Load(all, "heroes");
        all.LoadBundleGroupAsyn("none", Hear);
        Assert.Equal(["heroes True -1", "none True -1"], _heard.TakeLast(2));
    }

    [Fact]
    public void A_group_that_fails_keeps_no_pack_of_another_one()
    {
        // h1 is shared and m2 will be damaged, so the second group fails although its other packs
        // are good.
        var all = Publish(false, ("heroes", ["h1"]), ("maps", ["h1", "m1", "m2"]));
        Fetch(all, "heroes");
        Fetch(all, "maps");
        File.WriteAllText(ResourceBundles.GetLocalDataPath("m2"), "damaged");
        Load(all, "heroes");
        Load(all, "maps");
        Assert.Equal("maps True -1", _heard[^1]);
        // The failed group must not close h1 under the first one. Once that one is unloaded h1
        // must be gone, which shows that the failed group left no hold on it.
        Assert.Equal("h1", Read(all, "asset h1"));
        all.UnloadBundleGroup("heroes");
        Assert.Null(Read(all, "asset h1"));
    }

    [Fact]
    public void What_was_given_up_waits_for_the_next_group()
    {
        var all = Publish(false, ("heroes", ["h1", "h2"]));
        _server.Hold = new();
        all.DownloadBundleGroup("heroes", (_, _) => _heard.Add("never"));
        // The cancel has to hit a request that is under way, so the test waits until the server
        // has been asked.
        StepUntil(() => _server.Asked.Count > 0);
        all.resourceDownloadHelper!.CancelAllDownload();
        _server.Hold.SetResult();
        // The answer is let go only after the cancel. These steps give it time to arrive, and it
        // must neither call back nor count as a download.
        Steps(10);
        Assert.Empty(_heard);
        Assert.Equal(2, all.resourceDownloadHelper.ToDownloadCount);
    }

    /// <summary>
    /// At four tries a round, 8 refusals use up two rounds and the third succeeds. 12 refusals use
    /// up three, and then the downloader gives up.
    /// </summary>
    [Theory]
    [InlineData(0, true, SilentDownloader.SilentState.Success)]
    [InlineData(8, true, SilentDownloader.SilentState.Success)]
    [InlineData(12, false, SilentDownloader.SilentState.Fail)]
    public void Heroes_come_while_nobody_looks(int failing, bool succeeds, SilentDownloader.SilentState end)
    {
        var all = Publish(false, (SilentDownloader.MainMenuGroupName, ["h1"]));
        _server.Failing = failing;
        SilentDownloader.TryStartSlientDownload(succeeded => _heard.Add($"{succeeded}"));
        App.Step();
        // A start while another is running must be ignored. Its callback would add a second entry,
        // and Assert.Single would fail.
        SilentDownloader.TryStartSlientDownload(_ => _heard.Add("never"));
        StepUntil(() => _heard.Count > 0);
        Assert.Equal(($"{succeeds}", end), (Assert.Single(_heard), SilentDownloader.CurrentState));
        Assert.Equal(succeeds, all.GetBundleGroup(SilentDownloader.MainMenuGroupName).IsReady);
    }

    [Fact]
    public void A_catalogue_that_is_damaged_or_leads_elsewhere_is_none()
    {
        var version = Catalogue(false, ("heroes", ["h1"]));
        string file = ResourceBundles.GetLocalVersionFile();
        VersionInfo.WriteToFile(file, version);
        Assert.True(VersionInfo.ReadFromFile(file, out var read));
        Assert.Equal(version.GetAllInfo(), read.GetAllInfo());

        byte[] bytes = File.ReadAllBytes(file);
        // Each byte is damaged once, and each shorter beginning is read once. A damaged byte may
        // still give a readable catalogue, so there only an exception would fail the test. A
        // beginning must be refused, except the one that lacks just the last byte.
        for (int at = 0; at < bytes.Length; at++)
        {
            byte[] damaged = [.. bytes];
            damaged[at] ^= 0x55;
            VersionInfo.ReadFromBytes(damaged, out _);
            Assert.False(VersionInfo.ReadFromBytes(bytes[..at], out _) && at < bytes.Length - 1);
        }
        // A text of less than no length.
        Assert.False(VersionInfo.ReadFromBytes([.. bytes[..22], 0xFF, 0xFF, 0xFF, 0xFF, 0x0F, .. bytes[23..]], out _));
        // The name of this pack would lead out of the folder for packs, so reading must refuse the
        // whole catalogue, though writing it succeeds.
        VersionInfo.WriteToFile(file, Catalogue(false, ("heroes", ["../../h1"])));
        Assert.False(VersionInfo.ReadFromFile(file, out _));
        // The bytes of a catalogue must not pass for the list of local packs.
        Assert.False(LocalResourceInfo.ReadFromBytes(bytes, out _));
        Assert.StartsWith(ResourceBundles.CDNUrl + "ABS/Android/1_2_3/5/ui.dat", ResourceBundles.GetRemoteDataPath("ui", "1_2_3", "5"));
    }

    [Fact]
    public void A_file_of_changed_bytes_reads_back()
    {
        string path = Path.GetTempFileName();
        byte[] text = "hello"u8.ToArray();
        using (var stream = new EncryptionStream(path, FileMode.Create))
        {
            stream.SetEncrytionKey(7);
            stream.Write(text);
            stream.WriteByte(1);
            stream.Write(text, 0, 2);
        }
        // Shows that the bytes on the disk are changed. Without this check a stream that changes
        // nothing would pass the rest.
        Assert.Equal((byte)('h' ^ 7), File.ReadAllBytes(path)[0]);
        using (var stream = new EncryptionStream(path, FileMode.Open))
        {
            stream.SetEncrytionKey(7);
            var read = new byte[5];
            stream.ReadExactly(read);
            Assert.Equal(text, read);
            // The single byte and the two bytes written from an array follow the text, so the file
            // goes on with 1 and 'h'. Reading byte by byte must undo the key just as reading a
            // block does.
            Assert.Equal((1, 'h'), (stream.ReadByte(), (char)stream.ReadByte()));
        }
        File.Delete(path);
    }

    /// <summary>Packs whose one asset is their name.</summary>
    ResourceBundles Publish(bool shifted, params (string Name, string[] Packs)[] groups)
    {
        // WriteToFile needs a path, so the catalogue goes through the local version file, and the
        // same bytes are then copied into the app's content.
        string file = ResourceBundles.GetLocalVersionFile();
        VersionInfo.WriteToFile(file, Catalogue(shifted, groups));
        _files.Write("ABS/Android/version.bytes", File.ReadAllBytes(file));
        return ResourceBundles.CreateInstance();
    }

    /// <summary>
    /// Also puts the packs on the server as a side effect. A pack named by two groups is built
    /// twice, and the later one takes the place of the first under the same key.
    /// </summary>
    VersionInfo Catalogue(bool shifted, params (string Name, string[] Packs)[] groups)
    {
        var version = new VersionInfo { GameVersion = "1.0", ResourceVersion = "5", IfEncryption = shifted };
        foreach (var (name, packs) in groups)
        {
            var group = version.BundleGroups[name] = new(name);
            foreach (string pack in packs)
            {
                byte[] bytes = Pack(pack, shifted);
                _server.Files[pack + ".dat"] = bytes;
                group.AddRemoteBundleInfo(pack, bytes.Length, 1, bytes.Length, 1);
                version.AssetInfos["asset " + pack] = new("asset " + pack, pack, []);
            }
        }
        return version;
    }

    /// <summary>
    /// A shifted pack has one extra byte in front and is otherwise the same. The length in the
    /// catalogue includes that byte, since it is taken from the result.
    /// </summary>
    static byte[] Pack(string name, bool shifted)
    {
        string file = Path.GetTempFileName();
        PackFiles.Write(file, new MemoryFiles { ["asset " + name] = name });
        byte[] bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return shifted ? [9, .. bytes] : bytes;
    }

    void Fetch(ResourceBundles all, string group)
    {
        // Entries of earlier calls may still be in the log, so the wait is for one more than there
        // were.
        int heard = _heard.Count;
        all.DownloadBundleGroup(group, (done, succeeded) => _heard.Add($"{done.GroupName} {succeeded}"));
        StepUntil(() => _heard.Count > heard);
    }

    void Load(ResourceBundles all, string group)
    {
        bool over = false;
        all.LoadBundleGroupAsyn(group, (name, ended, percent) =>
        {
            Hear(name, ended, percent);
            // Progress calls come with ended as false, so only the last call stops the wait.
            over = ended;
        });
        StepUntil(() => over);
    }

    static string? Read(ResourceBundles all, string asset)
    {
        (bool Done, string? Text) read = default;
        all.LoadAssetAsyn(asset, (_, found, bytes) => read = (true, found ? Encoding.UTF8.GetString(bytes!) : null));
        StepUntil(() => read.Done);
        return read.Text;
    }

    void Hear(string name, bool ended, float percent) => _heard.Add($"{name} {ended} {percent}");
}
