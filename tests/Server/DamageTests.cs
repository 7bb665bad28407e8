using Microsoft.Data.Sqlite;

namespace Brimwold.Server.Tests;

/// <summary>Files that a disk or a kill has spoiled. Each starts from the same player, whose game was killed with a log that was not folded in.</summary>
public sealed class DamageTests : IDisposable
{
    const uint Login = 500, Later = 700;

    readonly DirectoryInfo _killed = Directory.CreateTempSubdirectory("killed");
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("damaged");

    public DamageTests()
    {
        using (var first = new TestServer(_folder.FullName)) _ = new TestPlayer(first, player => player.Currency.Coins = Login);
        using var server = new TestServer(_folder.FullName);
        new TestPlayer(server).LogIn();
        server.Now += TimeSpan.FromMinutes(1);
        server.Change(player => player.Currency.Coins = Later);
        foreach (var file in _folder.GetFiles()) file.CopyTo(Path.Combine(_killed.FullName, file.Name));
    }

    string File => Path.Combine(_killed.FullName, "server.db");
    string[] Aside => Directory.GetFiles(_killed.FullName, "server.db.damaged-*");

    public void Dispose()
    {
        _killed.Delete(true);
        _folder.Delete(true);
    }

    [Theory]
    [InlineData("no damage", Later)]
    [InlineData("a wrong bit at the start of the log", Login)]
    [InlineData("a wrong bit in the log", Login)]
    [InlineData("no log", Login)]
    [InlineData("no file", Login)]
    [InlineData("an empty file", Login)]
    [InlineData("noise at the start of the file", Login)]
    [InlineData("half a file", Later)]
    [InlineData("a wrong byte in his row", Login)]
    public void He_goes_on_and_knows_from_when(string damage, uint coins)
    {
        switch (damage)
        {
            case "a wrong bit at the start of the log": Change("-wal", bytes => bytes[9] ^= 1); break;
            case "a wrong bit in the log": Change("-wal", bytes => bytes[100] ^= 1); break;
            case "no log": System.IO.File.Delete(File + "-wal"); break;
            case "no file": System.IO.File.Delete(File); break;
            case "an empty file": System.IO.File.WriteAllBytes(File, []); break;
            case "half a file": System.IO.File.WriteAllBytes(File, [.. System.IO.File.ReadAllBytes(File).Take(5000), .. new byte[3000]]); break;
            case "noise at the start of the file": Change("", bytes => new Random(1).NextBytes(bytes.AsSpan(0, 4096))); break;
            case "a wrong byte in his row":
                Execute("UPDATE account SET state = substr(state, 1, 9) || x'77' || substr(state, 11)");
                break;
        }
        bool isDamaged = damage != "no damage";
        for (int start = 0; start < 2; start++)
        {
            using var server = new TestServer(_killed.FullName);
            Assert.Equal(coins, new TestPlayer(server).Currency.Coins);
            Assert.Equal(isDamaged && start == 0 ? [new(2026, 12, 30, 12, coins == Later ? 1 : 0, 0, TimeSpan.Zero)] : [], server.Damages);
            Assert.Equal(isDamaged, Aside.Length > 0);
        }
    }

    /// <summary>The file was gone, and the game was killed when the new one had nobody in it yet.</summary>
    [Fact]
    public void A_rescue_that_was_cut_off_begins_anew()
    {
        var other = Path.Combine(_folder.FullName, "other");
        new TestServer(other).Dispose();
        System.IO.File.Delete(File);
        Assert.Throws<OperationCanceledException>(() => new Rescue(File, Path.Combine(_killed.FullName, "server.copy.db")).Run(empty =>
        {
            System.IO.File.Copy(Path.Combine(other, "server.db"), empty);
            throw new OperationCanceledException();
        }));
        using var server = new TestServer(_killed.FullName);
        Assert.Equal(Login, new TestPlayer(server).Currency.Coins);
    }

    [Fact]
    public void The_data_of_a_newer_game_stay_as_they_are()
    {
        Execute("PRAGMA user_version = 1000");
        Assert.Throws<NewerDataException>(() => new TestServer(_killed.FullName));
        Assert.Empty(Aside);
    }

    [Fact]
    public void The_first_version_goes_on()
    {
        Execute("ALTER TABLE account DROP COLUMN digest; ALTER TABLE account DROP COLUMN saved; ALTER TABLE member DROP COLUMN digest; PRAGMA user_version = 0");
        for (int start = 0; start < 2; start++)
        {
            using var server = new TestServer(_killed.FullName);
            Assert.Equal(Later, new TestPlayer(server).Currency.Coins);
            Assert.Empty(server.Damages);
        }
    }

    void Execute(string sql)
    {
        using var file = new SqliteConnection($"Data Source={File};Pooling=False");
        file.Open();
        using var command = new SqliteCommand(sql, file);
        command.ExecuteNonQuery();
    }

    void Change(string end, Action<byte[]> change)
    {
        byte[] bytes = System.IO.File.ReadAllBytes(File + end);
        change(bytes);
        System.IO.File.WriteAllBytes(File + end, bytes);
    }
}
