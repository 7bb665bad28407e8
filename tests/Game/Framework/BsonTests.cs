/*
 * Checks the binary form that Bson writes and what it reads back. Forms pins exact bytes for
 * single values, and the record tests send whole objects through ToBson and ToObject. The private
 * classes at the end are shaped for this: each has members that are written, skipped or read in a
 * special way. Problems that reading can get over are logged, while damaged input may throw.
 */
using System.Numerics;
using Qev;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class BsonTests : GameTest
{
    public static TheoryData<object, string> Forms => new()
    {
        { new OneField { Id = 5 }, "1B 08 00 00 00 02 49 64 07 05 00 00 00" },
        { new List<int> { 1, 2 }, "11 0A 00 00 00 07 01 00 00 00 07 02 00 00 00" },
        { Array.Empty<int>(), "11 00 00 00 00" },
        { new Dictionary<string, int> { ["a"] = 1 }, "1B 07 00 00 00 01 61 07 01 00 00 00" },
        { true, "01 01" },
        { 'é', "04 C3 A9" },
        { "", "10 00" },
        { DayOfWeek.Friday, "0F 05 00 00 00" },
        { 1.5m, "0B 0F 00 00 00 00 00 00 00 00 00 00 00 00 00 01 00" },
        { new DateTime(1970, 1, 1, 0, 0, 1, 500, DateTimeKind.Utc), "0E E8 03 00 00 00 00 00 00" },
        { new Vector2(1, 2), "12 00 00 80 3F 00 00 00 40" },
        { new Color(0, 0, 0, 1), "15 00 00 00 00 00 00 00 00 00 00 00 00 00 00 80 3F" },
    };

    /// <summary>
    /// ToHexString writes no spaces, so those that make the table readable are taken out.
    /// </summary>
    [Theory, MemberData(nameof(Forms))]
    public void Values_have_this_form(object value, string bytes) =>
        Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(Bson.ToBson(value)!));

    [Fact]
    public void A_record_comes_back_whole()
    {
        var saved = new Record { Level = 7, Name = null, Ratio = null, Secret = 9, Bag = [new Item { Id = 3, Count = long.MaxValue }, null!], Area = new(1, 2, 3, 4) };
        saved.Earn(12);
        saved.Kills[100001] = 4;
        saved.Days = [DayOfWeek.Monday, DayOfWeek.Sunday];
        saved.Turn = Matrix4x4.CreateTranslation(1, 2, 3);
        saved.Since = DateTime.UnixEpoch.AddSeconds(1.5);

        var read = Bson.ToObject<Record>(Bson.ToBson(saved))!;
        // Name and Ratio were saved as null but come back as "Rowan" and 1, so a null leaves the
        // initial value of the new object in place. Secret is internal and is not carried over.
        Assert.Equal((7, "Rowan", 1, 12, 0), (read.Level, read.Name, read.Ratio, read.Gold, read.Secret));
        // Single() holds because the null entry of the list is lost on the way.
        Assert.Equal((3, long.MaxValue), (read.Bag.Single().Id, read.Bag[0].Count));
        Assert.Equal(new() { [100001] = 4 }, read.Kills);
        Assert.Equal(saved.Days, read.Days);
        Assert.Equal((saved.Area, saved.Turn), (read.Area, read.Turn));
        // Times keep whole seconds only, so 1.5 comes back as 1, and as UTC.
        Assert.Equal((DateTime.UnixEpoch.AddSeconds(1), DateTimeKind.Utc), (read.Since, read.Since.Kind));
        Assert.Empty(Logged);
        Assert.Null(Bson.ToObject<Record>([]));
    }

    [Fact]
    public void A_record_of_another_version_is_read_as_far_as_it_fits()
    {
        var bytes = Bson.ToBson(new Old { Gone = new() { ["x"] = [1, 2] }, Count = 5, Id = 9, Double = 3 });
        var read = Bson.ToObject<Item>(bytes)!;
        // Gone is unknown to Item and comes before the others, so correct values here prove that
        // it was skipped to its exact end. Count was written as an int and is widened to long,
        // with a log entry.
        Assert.Equal((9, 5L), (read.Id, read.Count));
        Assert.Equal([$"The type {typeof(Item).FullName} doesn't have the property 'Gone'", "Bson type is int, but expect System.Int64"],
            Logged.Select(entry => entry.Text));
    }

    [Fact]
    public void Damaged_bytes_fail_and_never_hang()
    {
        var whole = Bson.ToBson(new Record { Bag = [new() { Id = 1 }, new() { Id = 2 }], Kills = { [1] = 2 } })!;
        // A fixed seed gives the same damage in each run.
        var random = new Random(5);
        int failed = 0;
        for (int i = 0; i < 3000; i++)
        {
            // Cuts off no byte or one, then overwrites one at random. The new byte may equal the
            // old or hit plain data, so some readings succeed, which is why the upper limit below
            // is 2999.
            var bytes = whole[..^random.Next(2)];
            bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
            try { Bson.ToObject<Record>(bytes); }
            catch (Exception) { failed++; }
        }
        Assert.InRange(failed, 500, 2999);

        var circle = new Circle();
        circle.Self = circle;
        // An object that holds itself is followed ever deeper until the stack check throws. This
        // exception can be caught, whereas a real stack overflow would end the process.
        Assert.Throws<InsufficientExecutionStackException>(() => Bson.ToBson(circle));
    }

    sealed class OneField { public int Id; }
    sealed class Circle { public Circle? Self; }

    sealed class Item
    {
        public int Id;
        public long Count { get; set; }
        /// <summary>
        /// Without a setter it cannot take the Double that Old writes, and that passes without a
        /// log entry.
        /// </summary>
        public int Double => Id * 2;
    }

    sealed class Old
    {
        public Dictionary<string, int[]>? Gone { get; set; }
        public int Count { get; set; }
        public int Id { get; set; }
        public int Double { get; set; }
    }

    abstract class Wallet
    {
        /// <summary>
        /// The setter is private and sits in a base class; the record test relies on Bson filling
        /// it all the same.
        /// </summary>
        public int Gold { get; private set; }
        public void Earn(int gold) => Gold += gold;
    }

    sealed class Record : Wallet
    {
        public int Level;
        public string? Name = "Rowan";
        public int? Ratio = 1;
        public List<Item> Bag = [];
        public Dictionary<int, int> Kills = [];
        public DayOfWeek[] Days = [];
        public Rect Area;
        public Matrix4x4 Turn;
        public DateTime Since;
        internal int Secret;
    }
}
