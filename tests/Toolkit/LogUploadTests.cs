/*
 * Runs a log upload against a handler that takes the place of the storage server, with three small
 * files in a temporary folder. The handler refuses one file and accepts anything else; the files
 * left in the folder show which uploads were followed by a deletion.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class LogUploadTests : GameTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("brimwold-").FullName;

    [Fact]
    public void Old_logs_are_brought_and_what_fails_stays()
    {
        foreach (string name in (string[])["1", "2", "3"]) File.WriteAllText(Path.Combine(_folder, name + ".log"), name);
        HttpHosts.Serve("storage.example", new Storage());
        var upload = new QuarnLogUpload("http://storage.example", deleteLocalAfterUpload: true) { UserId = "7" };
        upload.UploadLogFiles(_folder);
        StepUntil(() => !upload.IsUploading);
        // 1.log stays because it was refused, and that does not keep 2.log from being sent and
        // deleted. 3.log stays although the handler would have accepted it.
        Assert.Equal(["1.log", "3.log"], Directory.GetFiles(_folder).Select(Path.GetFileName).Order());
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    sealed class Storage : HttpMessageHandler
    {
        /// <summary>
        /// The path sent ends with the user id and the file name, so this ending picks 1.log of
        /// user 7.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(new HttpResponseMessage(request.RequestUri!.AbsolutePath.EndsWith("_7_1.log", StringComparison.Ordinal) ? System.Net.HttpStatusCode.Forbidden : System.Net.HttpStatusCode.OK));
    }
}
