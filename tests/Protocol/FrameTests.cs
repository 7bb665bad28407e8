/*
 * Checks the bytes in which messages travel and the text they show in logs. Most tests take their
 * samples from Filled.Messages() and send them through Frame.Write() and Frame.Read(); a few fixed
 * frames pin the exact bytes. Read() answers damage with null and an error text, while Write()
 * throws if the body is too long. The last tests cover masking, which changes what ToString()
 * tells but not the message itself.
 */
using Google.Protobuf;
using Proto.Common;
using Proto.Develop;
using Proto.Equip;
using Proto.HangUp;
using Proto.Item;
using Proto.Shop;
using Proto.User;

namespace Brimwold.Protocol.Tests;

public class FrameTests
{
    [Fact]
    public void EveryMessageReadsBackByItsId()
    {
        var messages = Filled.Messages().ToList();
        // Keeps the check below from passing on an empty or shrunken list; fewer messages mean
        // that some are no longer found.
        Assert.True(messages.Count >= 105);
        Assert.All(messages, message =>
        {
            Assert.Equal(message, Frame.Read(Frame.Write(message), out string error));
            Assert.Equal("", error);
        });
    }

    [Fact]
    public void AnAnswerHasTheNextId()
    {
        // The answer is looked up at the id of the request plus one. ItemUseRequest is the
        // exception, so its answer is checked by number below.
        foreach (var message in Filled.Messages().Where(m => m.GetType().Name.EndsWith("Request", StringComparison.Ordinal) && m is not ItemUseRequest))
            Assert.Equal(message.GetType().Name.Replace("Request", "Response"), PackageFactory.CreateMessage((ushort)(message.GetMessageId() + 1))?.GetType().Name);
        Assert.IsType<ItemUseResponse>(PackageFactory.CreateMessage(9007));
        Assert.Null(PackageFactory.CreateMessage(10202));
    }

    /// <summary>Journals and other peers hold frames: their bytes must not change.</summary>
    public static TheoryData<IMessageExtention, string> KnownFrames => new()
    {
        { new DevelopLoginRequest(), "29230000" },
        { new ErrorMsg { Code = -14, Msg = "ab" }, "0F270F00" + "08F2FFFFFFFFFFFFFFFF01" + "12026162" },
        { new HangUpQuickRequest { CommonParams = new() { Version = 7, TransId = 300 }, IsAd = true }, "992A0900" + "0A05100728AC02" + "1001" },
        { new EquipWearRequest { RowIds = { 0, 0, 0, 0, 0, 0 } }, "3F280800" + "1206000000000000" },
        { new ShopBuyCoinsRequest { Type = 1, IsFree = true }, "71290400" + "10012001" },
        { new ShopGetInfoResponse { DailyStores = { [1] = new() { PriceType = 2 } }, DailySmallBoxMaxCnt = 5, OrdinaryMonthCard = new() }, "6A290E00" + "3A060801" + "12021802" + "800105" + "B20100" },
        { new UserLoginResponse { Code = 102, MonthRechargeAmount = 0.5 }, "76270C00" + "0866" + "C901000000000000E03F" },
    };

    /// <summary>
    /// A frame begins with two bytes of id and two of body length, low byte first. The ErrorMsg
    /// above has length 0F00, which is 15: 11 bytes for the code and 4 for the text.
    /// </summary>
    [Theory, MemberData(nameof(KnownFrames))]
    public void FramesKeepTheirBytes(IMessageExtention message, string bytes) => Assert.Equal(bytes, Convert.ToHexString(Frame.Write(message)));

    [Fact]
    public void AnUnknownFieldStays()
    {
        // The body holds field 1 with 102 and field 4 with 7. What the message type does not know
        // must be kept on reading and written back.
        byte[] frame = Convert.FromHexString("962A0400" + "0866" + "2007");
        Assert.Equal(frame, Frame.Write(Frame.Read(frame, out _)!));
    }

    [Fact]
    public void DamagedFramesAreRefused()
    {
        // A fixed seed, so a failure can be repeated.
        var random = new Random(1);
        var frames = Filled.Messages().Select(Frame.Write).ToList();
        int refused = 0;
        for (int i = 0; i < 20_000; i++)
        {
            // A copy, because the damage below would otherwise stay in the samples for later
            // rounds.
            byte[] frame = [.. frames[random.Next(frames.Count)]];
            switch (i % 4)
            {
                // At least one byte is always missing, as the upper bound is left out.
                case 0: frame = frame[..random.Next(frame.Length)]; break;
                case 1: frame = [.. frame, .. new byte[random.Next(1, 9)]]; break;
                // Starts at byte 0 or 4, so either the whole frame is noise or the header stays
                // and only the body is.
                case 2: random.NextBytes(frame.AsSpan(random.Next(2) * 4)); break;
                // The mask is never 0, so each step really changes the byte it hits.
                default: for (int n = random.Next(1, 5); n > 0; n--) frame[random.Next(frame.Length)] ^= (byte)random.Next(1, 256); break;
            }
            var message = Frame.Read(frame, out string error);
            Assert.Equal(message == null, error != "");
            if (message == null) refused++;
            else Assert.NotEmpty(Frame.Write(message));
            // Cases 0 and 1 changed the length without changing the header, so none of them may be
            // read.
            Assert.True(message == null || i % 4 > 1, "a frame of the wrong length was read");
        }
        // The two cases of wrong length make 10,000 sure refusals; at least 2,000 of the other
        // 10,000 must be refused as well, and at least one must be read.
        Assert.InRange(refused, 12_000, 19_999);
    }

    [Fact]
    public void AMessageThatIsTooLongIsNotFramed()
    {
        // Fills the body to the last byte: 1 for the tag, 3 for the length of the text and 65,531
        // letters make 65,535. One letter more no longer fits the 16-bit length.
        var message = new ErrorMsg { Msg = new string('a', ushort.MaxValue - 4) };
        Assert.Equal(message, Frame.Read(Frame.Write(message), out _));
        message.Msg += "a";
        Assert.Throws<InvalidDataException>(() => Frame.Write(message));
    }

    [Fact]
    public void TheTextOfAMessageTellsNoSecrets()
    {
        var login = new UserLoginRequest { CommonParams = new() { AccessToken = "secret", TransId = 5 }, Verification = "secret", ChannelId = 10 };
        Assert.Equal("""{ "commonParams": { "accessToken": "***", "transId": "5" }, "channelId": 10, "verification": "***" }""", $"{login}");
        Assert.Equal("""{ "accessToken": "***" }""", $"{new CommonParams { AccessToken = "secret" }}");
        // Only the text is masked: the message keeps its value, and the default formatter still
        // shows it.
        Assert.Equal("secret", login.Verification);
        Assert.Contains("secret", JsonFormatter.Default.Format(login));
        var order = new Proto.Pay.PayPreOrderResponse { PreOrderId = 7, CpOrderId = "secret", WeChatOrderDto = new() { Sign = "secret" } };
        // The inner order with its signature is left out altogether, not masked.
        Assert.Equal("""{ "preOrderId": "7", "cpOrderId": "***" }""", $"{order}");
    }

    [Fact]
    public void ListsTellNoSecretsEither()
    {
        // The same page stands in a field, a list and a map, and its text must be masked in each;
        // the list of plain strings does not appear at all.
        var page = new Page { Day = 3, Text = "secret" };
        var diary = new Diary { First = page, Pages = { page, page }, Marked = { ["a"] = page }, Friends = { "secret" } };
        const string told = """{ "day": 3, "text": "***" }""";
        Assert.Equal($$"""{ "first": {{told}}, "pages": [ {{told}}, {{told}} ], "marked": { "a": {{told}} } }""", $"{diary}");
    }

    /// <summary>The game would pass over the changes of any other.</summary>
    [Fact]
    public void WhateverTellsChangesIsAChangingAnswer() =>
        Assert.All(Filled.Messages().Where(static message => ((IMessage)message).Descriptor.FindFieldByName("commonData") != null), static message => Assert.IsAssignableFrom<IChangingAnswer>(message));
}

partial class Diary : IMasked;
