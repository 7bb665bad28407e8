/*
 * Gathers short checks of helpers that have little to do with each other, among them price texts,
 * item stacks, Bson records, encrypted settings, events, resource paths and picture sizes. Each
 * test sets up what it needs; the ones that touch App, Prefs or the log rely on GameTest and the
 * "Game" collection.
 */
using System.Numerics;
using Brimwold.Engine.Tests;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class MoreTests : GameTest
{
    /// <summary>
    /// The symbol is all that stands beside the number, with its space, as in " €". The flag tells
    /// whether it comes before the number, and is false when there is no symbol.
    /// </summary>
    [Theory]
    [InlineData("$4.99", "$", true), InlineData("4.99 €", " €", false), InlineData("US$4.99", "US$", true), InlineData("4.99", "", false)]
    public void The_currency_of_a_price(string price, string symbol, bool isFirst) => Assert.Equal((symbol, isFirst), Utils.getPurchaseNumberSymbol(price));

    [Fact]
    public void Stacks_of_a_kind_are_found_together()
    {
        DropItemData a = new(1, 1), b = new(2, 1), c = new(1, 3), d = new(1, 4);
        List<DropItemData> all = [a, b, c, d];
        Assert.True(ItemCombine.findSame(all, out var first, out var same));
        Assert.Same(a, first);
        // The first stack leads and the others follow from the back of the list, so d comes before
        // c. All three are taken out of the list, which leaves b.
        Assert.Equal([a, d, c], same!);
        Assert.Equal([b], all);
        // A new stack with the values of b does not count as being in the list.
        Assert.False(ItemCombine.isIn(all, new(2, 1)));
    }

    [Fact]
    public void Records_learn_more_kinds()
    {
        // Has to come before the record is written, since Room holds a Color32 and a Bounds.
        Qev.Bson.LearnMore();
        var room = new Room { Light = new(1, 2, 3, 4), Walls = new(new(1, 2, 3), Vector3.One) };
        var read = Qev.Bson.ToObject<Room>(Qev.Bson.ToBson(room))!;
        Assert.Equal((room.Light, room.Walls), (read.Light, read.Walls));
    }

    [Fact]
    public void Settings_with_a_key_of_their_own_tell_others_nothing()
    {
        var own = new PlayerPrefsEncryptBase(new byte[16], new byte[16]);
        own.Set("count", .1f);
        Assert.Equal((.1f, 7), (own.Get("count", 0f), own.Get("none", 7)));
        // Both stores use the name "count", yet the common one finds nothing it can read there and
        // gives the fallback 5.
        Assert.Equal(5, PlayerPrefsEncrypt.GetInt("count", 5));
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", PlayerPrefsEncrypt.MD5Encrypt("", 32));
        // The short form is the middle of the long one, digits 9 to 24.
        Assert.Equal("8f00b204e9800998", PlayerPrefsEncrypt.MD5Encrypt("", 16));
    }

    [Fact]
    public void An_event_takes_arguments_of_another()
    {
        // Takes two arguments from place 0 of the second event and puts them at place 1 of the
        // first, which keeps its id: 7, 8, 9 becomes 7, 1, 2.
        var copy = Make(1, 7, 8, 9).CopyArgs(Make(2, 1, 2), 0, 1, 2);
        Assert.Equal((1, 7, 1, 2), (copy.eventID, copy.GetInt(0), copy.GetInt(1), copy.GetInt(2)));
        // Two arguments are asked for but the source has one, so nothing is copied and the 8
        // stays.
        Assert.Equal(8, Make(1, 7, 8).CopyArgs(Make(2, 1), 0, 1, 2).GetInt(1));

        static EventDispatcher.Event Make(int id, params int[] args) => new(id, [.. args.Select(static arg => EventValue.Of(arg))]);
    }

    [Fact]
    public void What_came_with_the_game_is_found_by_the_path_that_loads_it()
    {
        // Two folders share the prefix, and the file lies in the second, so the search must not
        // end at the first row.
        App.Start(new AppOptions { Content = new MemoryFiles { ["paths.csv"] = "prefix,folder\nSound/,sounds/effects/\nSound/,sounds/music/\n", ["sounds/music/Waltz.ogg"] = "" } });
        Assert.True(ResourceManager.TryLoad("Sound/Waltz"));
        // Neither a part of a name nor the real path of the file is accepted.
        Assert.False(ResourceManager.TryLoad("Sound/Wal") || ResourceManager.TryLoad("sounds/music/Waltz.ogg"));
    }

    [Fact]
    public void Requests_that_wait_are_told_by_their_numbers()
    {
        // The journal made here is not handed on, yet the manager logs its request: what is
        // waiting is shared beyond one instance.
        string key = new RequestJournal().Add(new Proto.Develop.DevelopLoginRequest { UserId = 77 });
        HttpNetManager.LogCachedQueue();
        Assert.Contains(Logged, entry => entry.Text.EndsWith($"cachedQueue 0:{key}:9001", StringComparison.Ordinal));
    }

    [Fact]
    public void A_picture_keeps_its_size_for_the_next_time()
    {
        var loader = new Node("picture").Add(new ImageLoader { fileName = "1" });
        loader.SetLoadType(ImageLoadType.ePlayerIcon);
        Assert.Equal(100, loader.getLocalWidth());
        loader.setLocalWidth(64);
        // Only the width changes; the height keeps its default of 100. The width is stored under a
        // key that contains the file name, so it is there for the next loader of the same picture.
        Assert.Equal((64, 100, 64), (loader.getLocalWidth(), loader.getLocalHeight(), Prefs.GetInt("data/icon/1_width")));
    }

    sealed class Room
    {
        public Color32 Light;
        public Bounds Walls;
    }
}
