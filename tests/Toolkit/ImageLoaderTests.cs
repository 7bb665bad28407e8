/*
 * Drives one ImageLoader against a FileServer that answers for the portrait host. LoadIcon starts
 * the work, the result arrives in later steps, and the loader keeps a copy on disk under getPath.
 * Tests tell a fetch from a cached load by counting _web.Asked, and a shown portrait by _finished.
 */
namespace Brimwold.Toolkit.Tests;

/// <summary>Portraits from the web.</summary>
[Collection("Game")]
public sealed class ImageLoaderTests : GameTest
{
    const string Host = "portraits.example";

    static readonly byte[] Picture = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    readonly FileServer _web = new();
    readonly ImageLoader _loader;
    readonly QevImage _image;
    int _finished;

    public ImageLoaderTests()
    {
        HttpHosts.Serve(Host, _web);
        _web.Files["7"] = _web.Files["8"] = Picture;
        var node = new Node();
        _image = node.Add<QevImage>();
        _loader = node.Add<ImageLoader>();
        _loader.onFinish = () => _finished++;
    }

    string Copy => FileUtils.GetFullPath(_loader.getPath());

    [Fact]
    public void A_portrait_is_fetched_once_and_again_when_its_copy_is_damaged()
    {
        // Waits for the callback and the file together, so their order does not matter.
        Load(() => _finished == 1 && File.Exists(Copy));
        Assert.Equal(1, _image.Sprite!.Size.X);
        Load(() => _finished == 2);
        Assert.Single(_web.Asked);

        // A damaged copy costs one load: that load deletes the file without calling onFinish, and
        // the next one fetches again. Hence _finished goes from 2 to 3 over two loads.
        File.WriteAllText(Copy, "damaged");
        Load(() => !File.Exists(Copy));
        Load(() => _finished == 3 && File.Exists(Copy));
        Assert.Equal(2, _web.Asked.Count);
    }

    [Fact]
    public void What_is_no_picture_is_not_kept()
    {
        _web.Files["7"] = "<html/>"u8.ToArray();
        bool failed = false;
        _loader.LoadIcon($"http://{Host}/7", "7");
        // Adding the handler after LoadIcon is early enough, as the failure comes in a later step.
        _loader.onFail += () => failed = true;
        StepUntil(() => failed);
        Assert.Equal((0, false), (_finished, File.Exists(Copy)));
    }

    [Fact]
    public void Who_is_hidden_hears_of_nothing()
    {
        _loader.LoadIcon($"http://{Host}/7", "7");
        // Hidden before the answer arrives; the request still goes out, but onFinish must stay
        // silent.
        _loader.Node.Active = false;
        StepUntil(() => _web.Asked.Count == 1);
        Steps(20);
        Assert.Equal(0, _finished);
    }

    [Fact]
    public void Only_the_last_portrait_that_was_asked_for_is_shown()
    {
        _loader.LoadIcon($"http://{Host}/7", "7");
        _loader.LoadIcon($"http://{Host}/8", "8");
        StepUntil(() => _finished > 0 && File.Exists(Copy));
        // Gives the first request time to finish late; if it were shown as well, the count would
        // be 2.
        Steps(20);
        Assert.Equal(1, _finished);
    }

    void Load(Func<bool> until)
    {
        _loader.LoadIcon($"http://{Host}/7", "7");
        StepUntil(until);
    }
}
