using Pellack.Framework.Extension;
using Pellack.Framework.Utility.Helper;
using Quarn.Tool;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class DataTests : GameTest
{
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
    public void A_timestamp_counts_whole_milliseconds() => Assert.Equal(1999, DataUtile.GetTimestamp(DateTime.UnixEpoch.AddTicks(19_999_000)));

    interface ISound;
    abstract class Animal : ISound;
    sealed class Dog : Animal;
    sealed class Cat : Animal;
    abstract class Young<T> : ISound;
    sealed class Puppy : Young<Dog>;
}
