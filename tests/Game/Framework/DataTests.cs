using Pellack.Framework.Extension;
using Pellack.Framework.Utility.Crypto;
using Pellack.Framework.Utility.Helper;
using Quarn.Tool;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class DataTests : GameTest
{
    [Fact]
    public void Json_that_fails_is_told_and_gives_nothing()
    {
        Assert.Null(DataConvert.FromJson<Mail>(""));
        Assert.Null(DataConvert.FromJsonNoLog<Mail>("no"));
        Assert.Empty(Logged);
        Assert.Null(DataConvert.FromJson<Mail>("no"));
        Assert.Equal("[QuarnLog][DataConvert]: BaseData+FromJson:Json = no ", Logged[0].Text);

        var mail = new Mail { Title = "", Text = "你好" };
        Assert.Equal("""{"Count":0,"Title":"","Text":"你好"}""", DataConvert.ToJson(mail));
        DataConvert.MergeFromJson(mail, """{"count":3,"other":1}""");
        Assert.Equal(("你好", 3), (mail.Text, mail.Count));
    }

    [Fact]
    public void Classes_are_found_by_their_base()
    {
        Assert.Equal([typeof(Cat), typeof(Dog)], ClassHelper.GetAllDerivedTypes(typeof(Animal)));
        Assert.Equal([typeof(Cat), typeof(Dog), typeof(Puppy)], ClassHelper.CreateAllDerivedClass<ISound>().Select(a => a.GetType()));
        Assert.True(ClassHelper.HasImplementedRawGeneric(typeof(Puppy), typeof(Young<>)));
        Assert.False(ClassHelper.HasImplementedRawGeneric(typeof(Dog), typeof(Young<>)));
    }

    [Fact]
    public void Lists_grow_below_their_key()
    {
        var lists = new Dictionary<int, List<int>>();
        Assert.True(lists.AddValueToList(1, 1, allowSameValue: false));
        Assert.False(lists.AddValueToList(1, 1, allowSameValue: false));
        lists.AddValueToListAndMerge(1, [2, 3]);
        Assert.Equal([1, 2, 3], lists[1]);
        Assert.Null(((List<int>?)null).ToQueue(emptyReturnNull: true));
        Assert.Equal((1.23f, -1.23f), (1.239f.KeepDecimals(2), (-1.239f).KeepDecimals(2)));
    }

    [Fact]
    public void Digests_take_their_salt()
    {
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", PellackCrypto.MD5Encode("b", true, "a", "c"));
        Assert.True(PellackCrypto.MD5Verify("abc", "900150983CD24FB0D6963F7D28E17F72"));
        Assert.Equal(1999, DataUtile.GetTimestamp(DateTime.UnixEpoch.AddTicks(19_999_000)));
    }

    sealed class Mail
    {
        public string? Title, Text;
        public string? Sender { get; set; }
        public int Count { get; set; }
    }

    interface ISound;
    abstract class Animal : ISound;
    sealed class Dog : Animal;
    sealed class Cat : Animal;
    abstract class Young<T> : ISound;
    sealed class Puppy : Young<Dog>;
}
