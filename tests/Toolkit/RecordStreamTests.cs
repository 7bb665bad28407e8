/*
 * Pins down the byte layout of a record derived from FileStreamBase and what is left of it when
 * its file is whole, cut short or empty. Letter supplies the hooks; one test writes it to memory,
 * the other sends it through buildPacket, an encrypted save and read_local_file.
 */
namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class RecordStreamTests : GameTest
{
    /// <summary>
    /// Version 12 takes four bytes, low byte first, then come a two-byte length and the text in
    /// UTF-8, so 你 counts 3. Null and empty both give length 0.
    /// </summary>
    [Theory]
    [InlineData("ab", "0C 00 00 00 02 00 61 62")]
    [InlineData("你", "0C 00 00 00 03 00 E4 BD A0")]
    [InlineData("", "0C 00 00 00 00 00")]
    [InlineData(null, "0C 00 00 00 00 00")]
    public void A_text_counts_its_bytes(string? text, string expected)
    {
        using var stream = new MemoryStream();
        new Letter { Text = text }.WriteToStream(new FileBinaryWriter(stream));
        Assert.Equal(expected, string.Join(" ", stream.ToArray().Select(static b => $"{b:X2}")));
    }

    [Fact]
    public void A_record_comes_back_from_its_file_as_far_as_it_can_be_read()
    {
        byte[] packet = new Letter { Text = "hello" }.buildPacket();
        Assert.Equal(packet, new Letter { Text = "hello" }.buildPacket());
        Save(packet);
        Assert.Equal(("hello", 12u), (Read().Text, Read().Version));
        // With its last byte gone the text falls short of its length of 5. The version stands
        // before it and is still read.
        Save(packet[..^1]);
        Assert.Equal((null, 12u), (Read().Text, Read().Version));
        Assert.Contains(Logged, static entry => entry.Text.Contains("FileMgr.read_local_file Letter -> System.IO.EndOfStreamException"));
        // With no bytes at all the value comes from OnInit.
        Save([]);
        Assert.Equal("new", Read().Text);
        // 65536 is one more than a two-byte length can hold.
        Assert.Throws<ArgumentException>(() => new Letter { Text = new('x', 65536) }.buildPacket());

        static void Save(byte[] bytes) => FileUtils.SaveFile(FileMgr.get_file_path("letter"), bytes, encrypt: true);
        static Letter Read() => FileMgr.read_local_file<Letter>("letter");
    }

    sealed class Letter : FileStreamBase
    {
        public string? Text;
        protected override void OnInit() => Text = "new";
        protected override void OnReadFromStream(FileBinaryReader reader) => Text = reader.ReadString();
        protected override void OnWriteToStream(FileBinaryWriter writer) => writer.Write(Text);
    }
}
