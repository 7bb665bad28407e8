/*
 * Checks that switches fetched from the server outlive a failed download, and that text which
 * cannot be read turns them off. Fetch steps the game until the download has reported.
 * InitCloudConfig then turns the stored text into RemoteConfig, so it has to run again whenever
 * that text has changed.
 */
namespace Brimwold.Toolkit.Tests;

/// <summary>Switches for all players, from a file on the content server.</summary>
[Collection("Game")]
public sealed class CloudConfigTests : GameTest
{
    readonly FileServer _server = new();

    public CloudConfigTests()
    {
        HttpHosts.Serve(new Uri(BuildSettings.ContentTestUrl).Host, _server);
        HttpHosts.Serve(new Uri(BuildSettings.ContentUrl).Host, _server);
    }

    [Fact]
    public void Without_an_answer_the_last_switches_count()
    {
        _server.Files["CloudConfig.json"] = """{"IfRateDialogEnable":true}"""u8.ToArray();
        Assert.True(Fetch());
        _server.Files.Clear();
        Assert.False(Fetch());
        CloudConfigManager.Instance.InitCloudConfig();
        // The failed download left the stored text alone, so its switch is still on. The other
        // switch is not named in that text and stays off.
        Assert.Equal((true, false), (CloudConfigManager.Instance.RemoteConfig.IfRateDialogEnable, CloudConfigManager.Instance.RemoteConfig.IfGDPREnable));

        // Nobody can read it: nothing is on.
        CloudConfigManager.CloudConfigJson = "<html>";
        CloudConfigManager.Instance.InitCloudConfig();
        Assert.False(CloudConfigManager.Instance.RemoteConfig.IfRateDialogEnable);
        // The expected text has 29 characters, so whatever the log puts before it does not matter.
        Assert.Equal("CloudConfig == Error : <html>", Logged[^1].Text[^29..]);
    }

    static bool Fetch()
    {
        bool? result = null;
        CloudConfigDownloader.TryDownloadCommonConfig(succeeded => result = succeeded);
        StepUntil(() => result != null);
        return result!.Value;
    }
}
