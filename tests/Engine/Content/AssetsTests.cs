/*
 * Checks how the static Assets class finds, keeps, reloads and background-loads assets. The
 * constructor starts the engine on an in-memory file source, and the nested Note type reads a text
 * from there, so each test can steer results by writing files. Since Assets and App are shared
 * static state, the class sits in the "Engine" collection, whose tests xUnit does not run in
 * parallel.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class AssetsTests : EngineTest
{
    sealed class Note : IAsset<Note>
    {
        public required string Text { get; init; }

        public static Note? Read(string path)
        {
            var text = Assets.Files!.ReadText(path + ".txt");
            // A missing file gives null, which does not equal "damaged" and so goes on to the null
            // return below; the exception stands for a file that exists but cannot be used.
            if (text == "damaged") throw new ContentException(new(path + ".txt", 3, 7, "no note"));
            return text == null ? null : new() { Text = text };
        }
    }

    /// <summary>
    /// Shop/ has two rows on purpose: Shop/Trunk is not in shop/, so the search goes on to attic/.
    /// A path that fits no prefix, such as plain/Note, is read as it stands.
    /// </summary>
    readonly MemoryFiles _files = new()
    {
        ["paths.csv"] = "prefix,folder\nShop/Icon/,icons/\nShop/,shop/\nShop/,attic/\n",
        ["icons/Hat.txt"] = "hat", ["shop/Hat.txt"] = "shop hat", ["attic/Trunk.txt"] = "trunk", ["plain/Note.txt"] = "plain",
        ["shop/Broken.txt"] = "damaged",
    };

    public AssetsTests() => App.Start(new AppOptions { Content = _files });

    [Theory]
    [InlineData("Shop/Icon/Hat", "hat")]
    [InlineData("Shop/Hat", "shop hat")]
    [InlineData("Shop/Trunk", "trunk")]
    [InlineData("plain/Note", "plain")]
    [InlineData("Shop/Nothing", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void PathsLeadToTheFirstFolderThatHasTheFile(string? path, string? text) => Assert.Equal(text, Assets.Load<Note>(path)?.Text);

    [Fact]
    public void DamagedFileIsNullAndToldOnce()
    {
        Assert.Null(Assets.Load<Note>("Shop/Broken"));
        // The second load must remember the failure, or the log would hold the message twice.
        Assert.Null(Assets.Load<Note>("Shop/Broken"));
        Assert.Equal(["shop/Broken.txt:3:7: no note"], Logged.Select(e => e.Text));
    }

    [Fact]
    public void StaysTheSameObjectUntilItsFileChangesOrItIsUnloaded()
    {
        var first = Assets.Load<Note>("Shop/Hat");
        Assert.Same(first, Assets.Load<Note>("Shop/Hat"));

        string? seen = null;
        // Loading inside the handler proves that the old object is already dropped when Changed is
        // raised.
        Assets.Changed += path => seen = path + " " + Assets.Load<Note>("Shop/Hat")?.Text;
        _files["shop/Hat.txt"] = "new hat";
        Assert.Equal("shop/Hat.txt new hat", seen);

        var second = Assets.Load<Note>("Shop/Hat");
        Assets.Unload("Shop/Hat");
        Assert.NotSame(second, Assets.Load<Note>("Shop/Hat"));
    }

    [Fact]
    public async Task LoadsInTheBackgroundAndTellsOnTheMainThread()
    {
        Note? told = null;
        var loaded = await Assets.LoadAsync<Note>("Shop/Hat", note => told = note);
        Assert.Null(told);
        App.Step();
        Assert.Same(loaded, told);
        Assert.Same(loaded, Assets.Load<Note>("Shop/Hat"));
    }
}
