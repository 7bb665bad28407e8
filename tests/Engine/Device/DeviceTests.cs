/*
 * Checks what the engine tells about the device, and that its id is kept in the data folder.
 */
namespace Brimwold.Engine.Tests;

[Collection("Engine")]
public sealed class DeviceTests : DataFolderTest
{
    [Fact]
    public void IdBelongsToTheDataFolder()
    {
        string id = Device.Id;
        Assert.Equal(32, id.Length);
        Restart();
        Assert.Equal(id, Device.Id);
        // An unreadable id is replaced by a new one, which must then last over restarts as the
        // first did.
        File.WriteAllText(PathOf("device"), "damaged");
        Restart();
        string fresh = Device.Id;
        Restart();
        Assert.Equal(fresh, Device.Id);
        Assert.NotEqual(id, fresh);
    }

    /// <summary>
    /// The scheme decides, in capitals too.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/a?b=c", true), InlineData("HTTP://example.org", true)]
    [InlineData("file:///etc/passwd", false), InlineData("javascript:alert(1)", false), InlineData("/bin/sh", false), InlineData("", false)]
    public void OnlyWebPagesAreOpened(string address, bool opened) => Assert.Equal(opened, Device.OpenLink(address));

    [Fact]
    public void TellsWhereItRuns()
    {
        Assert.All(new[] { Device.Model, Device.SystemName }, Assert.NotEmpty);
        Assert.Matches("^[a-z]{2,3}(-[A-Za-z]+)*$", Device.Language);
        // In megabytes 8 GB are 8192; a count in gigabytes or bytes would fall outside.
        Assert.InRange(Device.MemoryMegabytes, 100, 10_000_000);
    }
}
