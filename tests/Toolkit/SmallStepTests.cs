/*
 * Gathers short checks of unrelated helpers: prices, item stacks, stored settings, events, logs,
 * purchase limits, the camera, resource paths and texts turned into objects. Each test sets up
 * what it needs and stands alone, though many of them go through state that the whole game shares,
 * such as the event dispatcher, the log and the preferences. Room is a plain record for the two
 * tests that convert objects.
 */
using System.Numerics;
using Brimwold.Engine.Tests;
using Pellack.Framework.Utility.Crypto;
using Quarn.CNUser;
using Quarn.Tool;
using Quarn.WebView;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class SmallStepTests : GameTest
{
    /// <summary>
    /// The symbol is all that stands before or after the number, including the space in " €".
    /// Without a symbol the text is empty and isFirst is false.
    /// </summary>
    [Theory]
    [InlineData("$4.99", "$", true), InlineData("4.99 €", " €", false), InlineData("US$4.99", "US$", true), InlineData("4.99", "", false)]
    public void The_currency_of_a_price(string price, string symbol, bool isFirst) => Assert.Equal((symbol, isFirst), Utils.getPurchaseNumberSymbol(price));

    [Fact]
    public void Stacks_of_a_kind_are_found_together()
    {
        DropItemData a = new(1, 1), b = new(2, 1), c = new(1, 3), d = new(1, 4);
        List<DropItemData> all = [a, b, c, d];
        // Takes the first stack and the others of its id out of the list. The result holds the
        // first one, then the others from the back to the front: a, d, c.
        Assert.True(ItemCombine.findSame(all, out var first, out var same));
        Assert.Same(a, first);
        Assert.Equal([a, d, c], same!);
        Assert.Equal([b], all);
        // A new stack with the same values as b is not in the list: the object counts, not its
        // content.
        Assert.False(ItemCombine.isIn(all, new(2, 1)));
        // Counts of the same id are added up: 1 + 4 + 3 = 8.
        Assert.Equal([(1, 8), (2, 1)], ItemCombine.ToCombineList(same!.Append(b).ToList()).Select(static one => (one.DropId, one.DropCount)));
    }

    [Fact]
    public void Records_learn_more_kinds()
    {
        // Comes before the conversion, which has to carry a Color32 and a Bounds.
        Qev.Bson.LearnColoursAndBoxes();
        var room = new Room { Light = new(1, 2, 3, 4), Walls = new(new(1, 2, 3), Vector3.One) };
        var read = Qev.Bson.ToObject<Room>(Qev.Bson.ToBson(room))!;
        Assert.Equal((room.Light, room.Walls), (read.Light, read.Walls));
    }

    [Fact]
    public void Settings_with_a_key_of_their_own_tell_others_nothing()
    {
        var own = new PlayerPrefsEncryptBase(new byte[16], new byte[16]);
        own.SetFloat("count", .1f);
        own.SetBool("on", true);
        Assert.Equal((.1f, true, 7), (own.GetFloat("count"), own.GetBool("on"), own.GetInt("none", 7)));
        // The same name in the shared settings finds nothing, so the default comes back.
        Assert.Equal(5, PlayerPrefsEncrypt.GetInt("count", 5));
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", PlayerPrefsEncrypt.MD5Encrypt("", 32));
        // The short form is the middle of the long one above, its digits 9 to 24.
        Assert.Equal("8f00b204e9800998", PlayerPrefsEncrypt.MD5Encrypt("", 16));
    }

    [Fact]
    public void An_event_takes_arguments_of_another()
    {
        // Copies two arguments, from place 0 of the source to place 1 of the target: 7 stays, 8
        // and 9 become 1 and 2. The event keeps its own id.
        var copy = Make(1, 7, 8, 9).CopyArgs(Make(2, 1, 2), 0, 1, 2);
        Assert.Equal((1, 7, 1, 2), (copy.eventID, copy.GetInt(0), copy.GetInt(1), copy.GetInt(2)));
        // The source has one argument where two are asked for, so nothing is copied and 8 stays.
        Assert.Equal(8, Make(1, 7, 8).CopyArgs(Make(2, 1), 0, 1, 2).GetInt(1));

        static EventDispatcher.Event Make(int id, params int[] args) => new(id, [.. args.Select(static arg => EventValue.Of(arg))]);
    }

    [Fact]
    public void Arguments_read_as_other_kinds_of_numbers()
    {
        EventDispatcher.Event evt = default;
        // The receiver keeps the last event; the checks can follow each push directly because it
        // is delivered within the call.
        QevGame.Event.AddReceiver(1, e => evt = e);
        QevGame.Event.PushEvent(1, 300, -2.75f, ulong.MaxValue);
        // A byte keeps the low eight bits: 300 - 256 = 44.
        Assert.Equal((44, 300L, 300f), (evt.GetByte(0), evt.GetLong(0), evt.GetFloat(0)));
        Assert.Equal((-2.75, EventValueType.FLOAT), (evt.GetDouble(1), evt.GetValueType(1)));
        // The same 64 bits are -1 when read with a sign.
        Assert.Equal((-1, 18446744073709551615d, ulong.MaxValue), (evt.GetLong(2), evt.GetDouble(2), evt.GetULong(2)));
        QevGame.Event.PushEvent(1, new Vector3(1, 2, 3), (object)5);
        // Reading a vector as another kind gives that kind's default, with no conversion and no
        // exception.
        Assert.Equal((new Vector3(1, 2, 3), default, null), (evt.GetVector3(0), evt.GetVector2(0), evt.GetObject(0)));
        // A number passed as object keeps the type OBJECT and does not become an integer.
        Assert.Equal(EventValueType.OBJECT, evt.GetValueType(1));

        // A developer's values speak for themselves.
        QevGame.Event.PushEventForDebug(1, [5, 2f, "text"], 2, immediately: true);
        // The count of 2 wins over the three values given, so "text" is left out.
        Assert.Equal((2, 5, 2f), (evt.narg, evt.GetInt(0), evt.GetFloat(1)));
    }

    [Fact]
    public void A_log_that_goes_to_files_alone_tells_nothing_here()
    {
        GLog.SetFlag(GLog.LOG_EXCEPTION, GLog.FLAG_TO_FILE);
        GLog.LogException(new InvalidOperationException("oh"));
        // Assert hands its condition back, so a caller can branch on it, and it leaves no entry
        // here either.
        Assert.False(GLog.Assert(false, "a"));
        Assert.Empty(Logged);
    }

    [Fact]
    public void An_account_draws_only_so_often_a_day()
    {
        var account = new UserAccount();
        // The limit is asked of a fresh account instead of being written down, so the test holds
        // when the limit changes. Draws are counted by name: "chest" keeps its full number while
        // "box" is down to 1.
        int most = PurchaseChecker.GachaLeft(account, "box");
        account.AddGacha("box", most - 1);
        Assert.Equal((1, true, most), (PurchaseChecker.GachaLeft(account, "box"), PurchaseChecker.CanGacha(account, "box"), PurchaseChecker.GachaLeft(account, "chest")));
        account.AddGacha("box", 1);
        Assert.False(PurchaseChecker.CanGacha(account, "box"));
    }

    [Fact]
    public void The_camera_tells_when_its_view_has_grown()
    {
        var view = new Node("Camera").Add<MainCameraCtrl>();
        int told = 0;
        view.AddDoCameraFinishCallback(() => told++);
        view.DOCameraHeight();
        // Enough frames for the movement to end and for a second, unwanted call to show.
        Steps(40);
        Assert.Equal(1, told);
        view.ResetCamereHeight();
        Assert.Equal(5.6f, view.mCamera.HalfHeight);
    }

    [Fact]
    public void A_stick_turns_to_the_right()
    {
        var (stick, other) = (new JoyData { direction = Vector2.UnitY, angle = 5 }, new JoyData());
        // A quarter turn to the right leads from up (0, 1) to right (1, 0) and adds 90 to the
        // angle, 5 + 90 = 95. Sync then copies both values.
        stick.Rotate(90);
        other.Sync(stick);
        Assert.Equal(0, Vector2.Distance(Vector2.UnitX, other.direction), .001f);
        Assert.Equal(95, other.angle);
    }

    [Fact]
    public void What_came_with_the_game_is_found_by_the_path_that_loads_it()
    {
        // One prefix may stand for several folders. Waltz is only in the second, so the search has
        // to go on after the first.
        App.Start(new AppOptions { Content = new MemoryFiles { ["paths.csv"] = "prefix,folder\nSound/,sounds/effects/\nSound/,sounds/music/\n", ["sounds/music/Waltz.ogg"] = "" } });
        Assert.True(ResourceManager.TryLoad("Sound/Waltz"));
        // Neither the beginning of a name nor the path of the file itself will do.
        Assert.False(ResourceManager.TryLoad("Sound/Wal") || ResourceManager.TryLoad("sounds/music/Waltz.ogg"));
    }

    [Fact]
    public void Requests_that_wait_are_told_by_their_numbers()
    {
        // The entry is added through a journal made here, yet HttpNetManager lists it, so both
        // work on the same stored requests.
        string key = new RequestJournal().Add(new Proto.Develop.DevelopLoginRequest { UserId = 77 });
        HttpNetManager.LogCachedQueue();
        Assert.Contains(Logged, entry => entry.Text.EndsWith($"cachedQueue 0:{key}:9001", StringComparison.Ordinal));
    }

    [Fact]
    public void Unlocked_features_come_back_from_their_text()
    {
        // An empty text gives an empty object, not null, so the mask can be set on it directly.
        var known = UserInfoCache.FromJson("");
        Assert.True(known.IfEmpty);
        known.SetSystemMask(6);
        Assert.Equal("""{"SystemMask":6}""", known.ToJson());
        Assert.Equal(6, UserInfoCache.FromJson(known.ToJson()).SystemMask);
    }

    [Fact]
    public void A_picture_keeps_its_size_for_the_next_time()
    {
        var loader = new Node("picture").Add(new ImageLoader { fileName = "1" });
        loader.SetLoadType(ImageLoadType.ePlayerIcon);
        Assert.Equal(100, loader.getLocalWidth());
        // Goes into the preferences under the path of the picture. The height was not set and
        // keeps its 100.
        loader.setLocalWidth(64);
        Assert.Equal((64, 100, 64), (loader.getLocalWidth(), loader.getLocalHeight(), Prefs.GetInt("data/icon/1_width")));
    }

    [Fact]
    public void A_piggy_bank_comes_back_from_its_text()
    {
        Assert.Equal(300, PiggyBankItemData.FromJson(new PiggyBankItemData { Id = 7, MaxRewardCount = 300 }.ToJson())!.MaxRewardCount);
        // An item with nothing filled in does not survive the way through text: it comes back as
        // null.
        Assert.Null(PiggyBankItemData.FromJson(new PiggyBankItemData().ToJson()));
    }

    /// <summary>
    /// Null stands for a message without the key; the other rows send it with a text that may be no
    /// number.
    /// </summary>
    [Theory]
    [InlineData(null, 0), InlineData("undefined", 0), InlineData("abc", 0), InlineData("42", 42)]
    public void A_number_that_a_page_leaves_out_is_0(string? sent, int number) =>
        Assert.Equal(number, WebControllerUtil.GetIntFromMessageByKey(sent == null ? PageMessage.Of("login") : PageMessage.Of("login", ("id", sent)), "id"));

    [Fact]
    public void Text_changes_only_what_it_names()
    {
        var room = new Room { Light = new(1, 2, 3, 4), Guests = 1 };
        // The name matches in spite of its small letter, the unknown "other" is skipped, and Light
        // keeps its value because the text does not name it.
        DataConvert.MergeFromJson(room, """{"guests":3,"other":1}""");
        Assert.Equal((3, 1), (room.Guests, (int)room.Light.R));
        Assert.Null(DataConvert.FromJsonNoLog<Room>("no"));
        // The hash is accepted in capital letters.
        Assert.True(PellackCrypto.MD5Verify("abc", "900150983CD24FB0D6963F7D28E17F72"));
    }

    /// <summary>A text, and the stack that it stands for or the end of the line that tells why it is none.</summary>
    [Theory]
    [InlineData("0,2,100", 2, 100, null)]
    [InlineData("9,2,100", 2, 100, null)]
    [InlineData("", 0, 0, "is null.")]
    [InlineData("2,100", 0, 0, "is error1.")]
    [InlineData("0,2,100,", 0, 0, "is error1.")]
    [InlineData("a,b,c", 0, 0, "is error:type.")]
    [InlineData("0,b,c", 0, 0, "is error:id.")]
    [InlineData("0,2,c", 0, 0, "is error:count.")]
    public void Stacks_are_read_from_texts(string text, int id, int count, string? error)
    {
        // The parts are checked in order, first their number, then type, id and count, and only
        // the first error is told: "a,b,c" is wrong in all three but names the type. A comma at
        // the end makes a fourth part.
        var stack = GameUtils.Item.ToDropItemData(text);
        Assert.Equal(error == null, stack != null);
        if (error == null) Assert.Equal((id, count), (stack!.DropId, stack.DropCount));
        else Assert.EndsWith($"GameUtils.ToDropItemData:[{text}] {error}", Assert.Single(Logged, entry => entry.Kind == LogKind.Error).Text);
    }

    sealed class Room
    {
        public Color32 Light;
        public Bounds Walls;
        public int Guests;
    }
}
