/*
 * Checks helpers for reflection, copying, lists, numbers and time. The small class tree at the end
 * is the material for the first two tests: abstract and generic bases, a private field in a base
 * class, and nested collections.
 */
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
        Assert.Equal([typeof(Dog), typeof(Cat)], ClassHelper.GetAllDerivedTypes(typeof(Animal)));
        // Animal and Young are sounds too, but they are abstract and cannot be created, so only
        // the three sealed classes come back.
        Assert.Equal([typeof(Dog), typeof(Cat), typeof(Puppy)], ClassHelper.CreateAllDerivedClass<ISound>().Select(a => a.GetType()));
        Assert.True(ClassHelper.HasImplementedRawGeneric(typeof(Puppy), typeof(Young<>)));
        Assert.False(ClassHelper.HasImplementedRawGeneric(typeof(Dog), typeof(Young<>)));
    }

    [Fact]
    public void A_copy_holds_all_and_shares_nothing()
    {
        // Held as the base type, so the copy has to follow the type of the object itself. The date
        // has milliseconds, which would be lost in a copy through coarser text.
        Animal dog = new Dog { Born = new(2026, 1, 2, 3, 4, 5, 678), Id = Guid.NewGuid(), Friends = { ["best"] = [new Cat()] } };
        var copy = (Dog)ClassHelper.DeepCopy(dog);
        Assert.Equal((((Dog)dog).Id, ((Dog)dog).Born, 7), (copy.Id, copy.Born, copy.Secret));
        // Emptying the inner list of the copy must leave the original alone, which a copy of the
        // outer dictionary only would not achieve.
        copy.Friends["best"].Clear();
        Assert.Single(((Dog)dog).Friends["best"]);
    }

    [Fact]
    public void Lists_grow_below_their_key()
    {
        var lists = new Dictionary<int, List<int>>();
        // The first call creates the list for the missing key. The second finds the same value
        // there and adds nothing.
        Assert.True(lists.AddValueToList(1, 1, allowSameValue: false));
        Assert.False(lists.AddValueToList(1, 1, allowSameValue: false));
        lists.AddValueToListAndMerge(1, [2, 3]);
        Assert.Equal([1, 2, 3], lists[1]);
        Assert.Null(((List<int>?)null).ToQueue(emptyReturnNull: true));
        // Decimals are cut off towards zero: rounding would give 1.24, and rounding down would
        // give -1.24 for the negative number.
        Assert.Equal((1.23f, -1.23f), (1.239f.KeepDecimals(2), (-1.239f).KeepDecimals(2)));
    }

    /// <summary>
    /// A tick is 100 ns, so 19,999,000 ticks are 1999.9 ms, and the fraction is dropped rather than
    /// rounded up to 2000.
    /// </summary>
    [Fact]
    public void A_timestamp_counts_whole_milliseconds() => Assert.Equal(1999, DataUtile.GetTimestamp(DateTime.UnixEpoch.AddTicks(19_999_000)));

    interface ISound;
    abstract class Animal : ISound
    {
        readonly int _secret = 7;
        public int Secret => _secret;
    }

    sealed class Dog : Animal
    {
        public DateTime Born;
        public Guid Id;
        public Dictionary<string, List<Animal>> Friends = [];
    }

    sealed class Cat : Animal;
    abstract class Young<T> : ISound;
    sealed class Puppy : Young<Dog>;
}
