/*
 * Checks file downloads over a fake server: going on after a break, digests, priorities, groups
 * and stopping. Load runs one download to its end, whether good or bad, so the tests look at
 * IsCompleteDownLoad and Error afterwards. A download is gathered in a temporary file below the
 * target folder and takes the place of the old file only when it is whole. The server keeps a log
 * of requests, by which the tests tell what was fetched again. The last test speaks plain TCP
 * instead, to see the request as it is sent.
 */
using System.Net;
using System.Net.Sockets;
using Pellack.Framework.Utility.Crypto;
using Quarn.DownLoad;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class DownLoaderTests : GameTest
{
    const string Address = "http://files.test/";

    readonly FileServer _server = new();
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// The values run from 20 to 119 and so stay within ASCII, which DigestOf relies on.
    /// </summary>
    readonly byte[] _content = [.. Enumerable.Range(0, 5000).Select(static i => (byte)(i % 100 + 20))];

    public DownLoaderTests()
    {
        HttpHosts.Serve("files.test", _server);
        _server.Files["a.bin"] = _content;
    }

    /// <summary>The first try breaks off after 2,000 bytes.</summary>
    [Theory]
    [InlineData(true, true, "a.bin 2000")]
    [InlineData(false, true, "a.bin 2000")]
    [InlineData(true, false, "a.bin 2000")]
    public void What_broke_off_goes_on_and_replaces_the_old_file_at_its_end(bool hasDigest, bool knowsRanges, string second)
    {
        File.WriteAllText(_folder + "/a.bin", "old");
        (_server.BreakAfter, _server.KnowsRanges) = (2000, knowsRanges);
        var first = Load(hasDigest ? DigestOf(_content) : "");
        // The old file is untouched after the break, since the new bytes are still in the
        // temporary file.
        Assert.Equal((false, "old", 2000L), (first.IsCompleteDownLoad, File.ReadAllText(_folder + "/a.bin"), first.DownLoadedLength));

        var next = Load(hasDigest ? DigestOf(_content) : "");
        Assert.Equal((true, null, 1f), (next.IsCompleteDownLoad, next.Error, next.Progress));
        Assert.Equal(_content, File.ReadAllBytes(_folder + "/a.bin"));
        Assert.Equal(["a.bin", second], _server.Asked);
        Assert.Empty(Directory.GetFiles(_folder + "/tempDownLoad"));
    }

    [Fact]
    public void A_part_of_an_older_file_is_thrown_away()
    {
        _server.BreakAfter = 2000;
        Load("");
        // Turned round, the file keeps its length, so a mix of old and new parts would show only
        // in the bytes. The later date tells that the part on the disk is out of date.
        byte[] newer = _server.Files["a.bin"] = [.. _content.Reverse()];
        _server.LastModified = DateTimeOffset.UtcNow.AddHours(1);
        Assert.True(Load("").IsCompleteDownLoad);
        Assert.Equal(newer, File.ReadAllBytes(_folder + "/a.bin"));

        // Whole, but nobody knows that.
        File.WriteAllBytes(new DownLoader(Address + "a.bin", _folder, null, null, 0, false).TempFile, _content);
        Assert.True(Load("").IsCompleteDownLoad);
        Assert.Equal(newer, File.ReadAllBytes(_folder + "/a.bin"));

        // Whole, and the digest tells.
        File.WriteAllBytes(new DownLoader(Address + "a.bin", _folder, null, DigestOf(newer), 0, false).TempFile, newer);
        int asked = Asked;
        Assert.Equal((true, null), (Load(DigestOf(newer)) is var whole && whole.IsCompleteDownLoad, whole.Error));
        // The right bytes are already in the temporary file, so one more request is enough, and
        // the download ends without an error.
        Assert.Equal(asked + 1, Asked);
    }

    [Fact]
    public void A_wrong_file_never_replaces_the_good_one()
    {
        File.WriteAllText(_folder + "/a.bin", "good");
        // It has the length of an MD5 digest in hex but does not belong to the content, so the
        // download arrives whole and is still refused.
        string wrong = new('0', 32);
        var file = Load(wrong);
        Assert.Equal((false, "good"), (file.IsCompleteDownLoad, File.ReadAllText(_folder + "/a.bin")));
        Assert.Equal($"[URL] = {Address}a.bin,[Error] = Check MD5 fail.MD5 = {wrong},tempMd5 = {DigestOf(_content)}", file.Error);
        // The refused bytes are deleted, or the next try would go on from them.
        Assert.Empty(Directory.GetFiles(_folder + "/tempDownLoad"));
        _server.Files.Clear();
        Assert.Equal($"[URL] = {Address}a.bin,[Code] = NotFound,[CodeNum]", Load("").Error);
    }

    [Fact]
    public void Six_at_a_time_and_the_most_important_first()
    {
        // While this is unset the server answers nobody, so the requests that have started stay
        // open and can be counted.
        _server.Hold = new();
        for (int i = 0; i < 8; i++) _server.Files[$"{i}"] = [1];
        var ended = new List<string>();
        for (int i = 0; i < 8; i++)
        {
            // The last file to be added has the highest priority, so it must be among the first
            // six.
            var file = new DownLoader(Address + i, _folder, null, null, 0, false) { priority = i == 7 ? 5 : 1 };
            DownLoadManager.DownLoadFileAsync(file, done => ended.Add(done.FileName), null, false);
        }
        // Asks for an address that is already wanted, with the same target. Its callback must come
        // as well, which makes nine calls for eight files.
        DownLoadManager.DownLoadFileAsync(Address + 0, _folder, null, null, 0, _ => ended.Add("0 again"), null, false);
        App.Step();
        StepUntil(() => Asked == 6);
        // Gives a seventh request the chance to show up, which must not happen while six are open.
        Steps(3);
        Assert.Equal((6, true), (Asked, _server.Asked.Contains("7")));
        _server.Hold.SetResult();
        StepUntil(() => ended.Count == 9);
        // The order in which downloads end is not fixed, so the names are sorted before they are
        // compared.
        Assert.Equal("0,0 again,1,2,3,4,5,6,7", string.Join(",", ended.Order()));
    }

    [Fact]
    public void Two_groups_may_want_the_same_file()
    {
        DownLoadGroup[] groups = [new("one"), new("two")];
        foreach (var group in groups)
        {
            // Both groups use one address but different target names, so a file shared between
            // them must still be written to both places.
            group.AddByUrl(Address + "a.bin", _folder, group.Key, null, 0, false);
            group.StartAsync();
        }
        StepUntil(() => groups.All(static group => group.IsDone));
        foreach (var group in groups) Assert.Equal(_content, File.ReadAllBytes($"{_folder}/{group.Key}"));
    }

    [Fact]
    public void A_group_fetches_again_only_what_has_failed()
    {
        var group = new DownLoadGroup("all");
        int ends = 0;
        group.onComplete += _ => ends++;
        group.AddByUrl(Address + "a.bin", _folder, null, null, 0, false);
        group.AddByUrl(Address + "b.bin", _folder, "b", null, 0, false);
        // The address is already in the group, so nothing is added and no loader comes back,
        // although the target name differs.
        Assert.Null(group.AddByUrl(Address + "b.bin", _folder, null, null, 0, false));
        group.StartAsync();
        StepUntil(() => group.IsDone);
        Assert.Equal((false, $"Group- URL={Address}b.bin,Error=[URL] = {Address}b.bin,[Code] = NotFound,[CodeNum]\n"), (group.IsCompleteDownLoad, group.Error));
        Assert.Equal(["b"], group.GetNotCompletFileNameTable().Keys);

        _server.Files["b.bin"] = [2];
        group.ReTryAsync();
        StepUntil(() => group.IsDone);
        // The first run made two requests and the second only one, for the file that had failed,
        // which makes three. onComplete comes once for each run, hence 2.
        Assert.Equal((true, "", 2, 3), (group.IsCompleteDownLoad, group.Error, ends, Asked));

        _server.Hold = new();
        var stopped = new DownLoadGroup("stopped");
        stopped.AddByUrl(Address + "a.bin", _folder, "c", null, 0, false);
        stopped.StartAsync();
        // Three requests came before, so the fourth is the one being held. Stopping any sooner
        // could come before the request was sent.
        StepUntil(() => Asked == 4);
        stopped.Stop();
        Assert.Equal(("Download Stop.", false), (stopped.Error, File.Exists(_folder + "/c")));
    }

    /// <summary>Packed on its way, neither its length nor a place in it would be those of the file.</summary>
    [Fact]
    public void Nothing_is_packed_on_its_way()
    {
        // Port 0 lets the system choose a free port, which is then read from LocalEndpoint.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var file = new DownLoader($"http://{listener.LocalEndpoint}/a.txt", _folder, null, null, 0, false);
        file.StartAsync();
        // Accepting blocks the thread that steps the game, so the download has to connect without
        // any further step.
        using (var client = listener.AcceptTcpClient())
        {
            using var reader = new StreamReader(client.GetStream(), leaveOpen: true);
            var request = new List<string>();
            while (reader.ReadLine() is { Length: > 0 } line) request.Add(line);
            Assert.DoesNotContain(request, static line => line.Contains("gzip", StringComparison.OrdinalIgnoreCase));
            client.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello"u8);
            StepUntil(() => file.State == DownloadState.finished);
        }
        Assert.Equal("hello", File.ReadAllText(_folder + "/a.txt"));
    }

    public override void Dispose()
    {
        // The base class is disposed first, and the folder is deleted only after that.
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    int Asked
    {
        // Requests may be added while the test is counting, so the list is locked for the read.
        get { lock (_server.Asked) return _server.Asked.Count; }
    }

    DownLoader Load(string digest)
    {
        var file = new DownLoader(Address + "a.bin", _folder, null, digest, 0, false);
        file.StartAsync();
        // This state is also reached by downloads that failed, so it says nothing about success.
        StepUntil(() => file.State == DownloadState.finished);
        return file;
    }

    /// <summary>
    /// Goes through an ASCII string because MD5Encode takes text. Bytes above 127 would be replaced
    /// on the way and give another digest, so it suits only content like that used here.
    /// </summary>
    static string DigestOf(byte[] bytes) => PellackCrypto.MD5Encode(System.Text.Encoding.ASCII.GetString(bytes));
}
