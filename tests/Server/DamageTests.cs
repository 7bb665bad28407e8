/*
 * Checks that the server gets a player back from a spoiled database, and that it reports the time
 * his data are from. The constructor leaves two states in _killed: the copy has his coins at
 * login, and the log beside the database has the later ones. A test spoils one of these files,
 * through Change for raw bytes or Execute for SQL, starts a server there and reads his coins. They
 * tell where the data came from: Later needs the database with its log, while Login is what the
 * copy holds.
 */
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
        // This server stays open until the constructor ends, so the files are copied below while
        // the log still stands beside the database, as after a kill.
        using var server = new TestServer(_folder.FullName);
        new TestPlayer(server).LogIn();
        // The minute tells the two states apart by time as well: 12:00 for Login and 12:01 for
        // Later.
        server.Now += TimeSpan.FromMinutes(1);
        server.Change(player => player.Currency.Coins = Later);
        foreach (var file in _folder.GetFiles()) file.CopyTo(Path.Combine(_killed.FullName, file.Name));
    }

    /// <summary>
    /// Hides System.IO.File within this class, which is why that one is written with its namespace.
    /// </summary>
    string File => Path.Combine(_killed.FullName, "server.db");
    string[] Aside => Directory.GetFiles(_killed.FullName, "server.db.damaged-*");

    public void Dispose()
    {
        _killed.Delete(true);
        _folder.Delete(true);
    }

    /// <summary>
    /// Later is expected where his row can still be read although the schema is wrong, or where the
    /// log is whole beside half a file. Where the log, the table or the row itself is lost, only
    /// the state of the copy is left.
    /// </summary>
    [Theory]
    [InlineData("no damage", Later)]
    [InlineData("a wrong bit at the start of the log", Login)]
    [InlineData("a wrong bit in the log", Login)]
    [InlineData("no log", Login)]
    [InlineData("no file", Login)]
    [InlineData("an empty file", Login)]
    [InlineData("one byte", Login)]
    [InlineData("a folder", Login)]
    [InlineData("a dead link", Login)]
    [InlineData("a log that was cut off", Login)]
    [InlineData("a log of zeros", Login)]
    [InlineData("an index that lacks him", Later)]
    [InlineData("a table with another name", Login)]
    [InlineData("an index of another table", Later)]
    [InlineData("a column with another name", Later)]
    [InlineData("a table in capitals", Later)]
    [InlineData("no last byte", Login)]
    [InlineData("noise at the start of the file", Login)]
    [InlineData("half a file", Later)]
    [InlineData("a wrong byte in his row", Login)]
    public void He_goes_on_and_knows_from_when(string damage, uint coins)
    {
        switch (damage)
        {
            // The log starts with a header of 32 bytes, so byte 9 is in it. Byte 100 lies in the
            // first page that was logged, after a further 24 bytes of frame header. Checksums
            // cover both places.
            case "a wrong bit at the start of the log": Change("-wal", bytes => bytes[9] ^= 1); break;
            case "a wrong bit in the log": Change("-wal", bytes => bytes[100] ^= 1); break;
            case "no log": System.IO.File.Delete(File + "-wal"); break;
            case "no file": System.IO.File.Delete(File); break;
            case "an empty file": System.IO.File.WriteAllBytes(File, []); break;
            case "one byte": System.IO.File.WriteAllBytes(File, [0]); break;
            case "a log that was cut off": System.IO.File.WriteAllBytes(File + "-wal", []); break;
            case "a log of zeros": Change("-wal", bytes => bytes.AsSpan().Clear()); break;
            case "no last byte":
                // Folds the log.
                Execute("SELECT 1");
                // With the log folded in, nothing beside the file can make up for the missing
                // byte.
                System.IO.File.WriteAllBytes(File, System.IO.File.ReadAllBytes(File)[..^1]);
                break;
            case "a folder" or "a dead link":
                System.IO.File.Delete(File);
                if (damage == "a folder") Directory.CreateDirectory(File);
                else System.IO.File.CreateSymbolicLink(File, "gone");
                break;
            case "an index that lacks him":
                // Changes only the text of the index and not its content, so its entries no longer
                // fit the column it names.
                Execute("PRAGMA writable_schema = ON; UPDATE sqlite_schema SET sql = 'CREATE INDEX accountByDevice ON account (owner)' WHERE name = 'accountByDevice'");
                break;
            case "a table with another name": Execute("PRAGMA writable_schema = ON; UPDATE sqlite_schema SET (name, tbl_name, sql) = ('accounu', 'accounu', replace(sql, 'account (', 'accounu (')) WHERE name = 'account'"); break;
            case "a column with another name": Execute("PRAGMA writable_schema = ON; UPDATE sqlite_schema SET sql = replace(sql, 'frame', 'framd') WHERE name = 'answer'"); break;
            case "a table in capitals": Execute("PRAGMA writable_schema = ON; UPDATE sqlite_schema SET type = 'Table' WHERE name = 'account'"); break;
            case "an index of another table": Execute("PRAGMA writable_schema = ON; UPDATE sqlite_schema SET tbl_name = 'accounu' WHERE name = 'sqlite_autoindex_account_1'"); break;
            // 5000 bytes are one page of 4096 and a part of the second; zeros follow.
            case "half a file": System.IO.File.WriteAllBytes(File, [.. System.IO.File.ReadAllBytes(File).Take(5000), .. new byte[3000]]); break;
            // The seed is fixed, so each run writes the same noise over the first page.
            case "noise at the start of the file": Change("", bytes => new Random(1).NextBytes(bytes.AsSpan(0, 4096))); break;
            case "a wrong byte in his row":
                // Replaces the tenth byte of the state and leaves the digest as it was, so the two
                // no longer match.
                Execute("UPDATE account SET state = substr(state, 1, 9) || x'77' || substr(state, 11)");
                break;
        }
        bool isDamaged = damage != "no damage";
        // The first start rescues and reports. The second must find a sound file: the same coins
        // and no new report, while the damaged file still lies aside.
        for (int start = 0; start < 2; start++)
        {
            using var server = new TestServer(_killed.FullName);
            Assert.Equal(coins, new TestPlayer(server).Currency.Coins);
            Assert.Equal(isDamaged && start == 0 ? [new(2026, 12, 30, 12, coins == Later ? 1 : 0, 0, TimeSpan.Zero)] : [], server.Damages);
            Assert.Equal(isDamaged, Aside.Length > 0);
        }
    }

    /// <summary>The disk fails while he plays.</summary>
    [Theory]
    [InlineData("UPDATE account SET state = x'FF'", Login)]
    [InlineData("UPDATE account SET state = x'FF'; UPDATE account SET digest = digest(userId, owner, device, token, lastLogin, state, saved)", Login)]
    [InlineData("PRAGMA writable_schema = ON; UPDATE sqlite_schema SET rootpage = 100000 WHERE name = 'account'; PRAGMA schema_version = 77", Login)]
    public void He_plays_on_with_what_can_be_saved(string damage, uint coins)
    {
        using var server = new TestServer(_killed.FullName);
        // Spoils the file through a second connection while the server has it open, so the damage
        // shows when he logs in and not at the start.
        Execute(damage);
        Assert.Equal(coins, new TestPlayer(server).Currency.Coins);
        Assert.Single(server.Damages);
        // One database is set aside; its log files may go with it and are not counted.
        Assert.Single(Aside, file => !file.EndsWith("-wal") && !file.EndsWith("-shm"));
    }

    [Fact]
    public void A_rescue_that_fails_is_tried_again()
    {
        using var server = new TestServer(_killed.FullName);
        Execute("UPDATE account SET state = x'FF'");
        // A folder with the name of the new file makes the rescue fail. The same server must
        // manage it once the folder is gone.
        var inTheWay = Directory.CreateDirectory(File + ".new");
        Assert.ThrowsAny<Exception>(() => new TestPlayer(server));
        inTheWay.Delete();
        Assert.Equal(Login, new TestPlayer(server).Currency.Coins);
    }

    [Fact]
    public void The_copy_is_made_at_a_good_end_too()
    {
        // Starting and stopping is enough to bring the copy from Login to Later; without the
        // database the next server has only the copy.
        new TestServer(_killed.FullName).Dispose();
        System.IO.File.Delete(File);
        using var server = new TestServer(_killed.FullName);
        Assert.Equal(Later, new TestPlayer(server).Currency.Coins);
    }

    /// <summary>Somebody is in the copy only: nobody knows why, unless he deleted himself.</summary>
    [Theory]
    [InlineData("DELETE FROM account", 1)]
    [InlineData("UPDATE account SET (owner, device, token, lastLogin, state, saved) = (null, null, null, null, null, null); UPDATE account SET digest = digest(userId, null, null, null, null, null, null)", 0)]
    public void A_copy_that_holds_more_is_kept(string change, int kept)
    {
        Execute(change);
        using (var server = new TestServer(_killed.FullName)) _ = new TestPlayer(server);
        // A row that has vanished could be a loss, so the old copy is kept under another name. An
        // emptied row with a fitting digest is a deletion, and nothing is kept.
        Assert.Equal(kept, Directory.GetFiles(_killed.FullName, "server.copy.db.before-*").Length);
    }

    /// <summary>The file was gone, and the game was killed when the new one had nobody in it yet.</summary>
    [Fact]
    public void A_rescue_that_was_cut_off_begins_anew()
    {
        var other = Path.Combine(_folder.FullName, "other");
        new TestServer(other).Dispose();
        System.IO.File.Delete(File);
        // An empty database under the name with .half stands for the rescue that was cut off. The
        // player must come from the copy and not be missing because of it.
        System.IO.File.Copy(Path.Combine(other, "server.db"), File + ".half");
        using var server = new TestServer(_killed.FullName);
        Assert.Equal(Login, new TestPlayer(server).Currency.Coins);
    }

    /// <summary>Only a newer game knows how to rescue them, too.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_data_of_a_newer_game_stay_as_they_are(bool isDamaged)
    {
        Execute("PRAGMA user_version = 1000; PRAGMA application_id = 1000");
        // Without a log beside it.
        if (isDamaged) System.IO.File.WriteAllBytes(File + "-shm", []);
        // Nothing may be set aside either, even with a stray -shm file: the server refuses before
        // it touches the data.
        Assert.Throws<NewerDataException>(() => new TestServer(_killed.FullName));
        Assert.Empty(Aside);
    }

    /// <summary>Of the parts of the header in which SQLite does not notice it.</summary>
    [Theory]
    [InlineData(18, Login), InlineData(47, Login), InlineData(60, Later), InlineData(63, Later)]
    public void One_wrong_bit_in_the_header_keeps_nobody_out(int place, uint least)
    {
        // Folds the log.
        Execute("SELECT 1");
        byte[] whole = System.IO.File.ReadAllBytes(File);
        for (int bit = 0; bit < 8; bit++)
        {
            // Starts from the whole file again, so that one bit is wrong at a time and not the sum
            // of the earlier ones.
            System.IO.File.WriteAllBytes(File, whole);
            Change("", bytes => bytes[place] ^= (byte)(1 << bit));
            using var server = new TestServer(_killed.FullName);
            // Bytes 60 and 63 belong to user_version, so a changed version alone must not pass for
            // the data of a newer game. For bytes 18 and 47 the copy's state is good enough.
            Assert.InRange(new TestPlayer(server).Currency.Coins, least, Later);
        }
    }

    [Theory]
    [InlineData("server.mark"), InlineData("server.key"), InlineData("server.copy.key"), InlineData("server.copy.db")]
    public void What_is_no_file_any_more_makes_room_for_one(string name)
    {
        string path = Path.Combine(_killed.FullName, name);
        // After the first round a proper file is back at this path, so the delete below works in
        // the second round too. The link leads into a folder that does not exist.
        foreach (bool isFolder in new[] { true, false })
        {
            System.IO.File.Delete(path);
            if (isFolder) Directory.CreateDirectory(path);
            else System.IO.File.CreateSymbolicLink(path, "gone/too");
            using (var server = new TestServer(_killed.FullName)) Assert.Equal(Later, new TestPlayer(server).Currency.Coins);
            // A link that was only followed would still have a LinkTarget, so this asks for a real
            // file with content.
            Assert.True(new FileInfo(path) is { Length: > 0, LinkTarget: null });
        }
    }

    [Fact]
    public void A_copy_of_the_first_version_is_used()
    {
        ToFirstVersion(Path.Combine(_killed.FullName, "server.copy.db"));
        ToFirstVersion(File);
        // Destroys the first page of the database, so the rescue has to read a copy that has
        // neither digests nor times of saving.
        Change("", bytes => new Random(1).NextBytes(bytes.AsSpan(0, 4096)));
        using var server = new TestServer(_killed.FullName);
        Assert.Equal(Login, new TestPlayer(server).Currency.Coins);
        Assert.Single(server.Damages);
    }

    [Fact]
    public void The_first_version_goes_on()
    {
        ToFirstVersion(File);
        // The first start has to bring the old file up to date without calling it damaged, and the
        // second must accept the result.
        for (int start = 0; start < 2; start++)
        {
            using var server = new TestServer(_killed.FullName);
            Assert.Equal(Later, new TestPlayer(server).Currency.Coins);
            Assert.Empty(server.Damages);
        }
    }

    /// <summary>
    /// Makes a file of the first version by taking away the columns that came later and setting
    /// both version numbers to 0.
    /// </summary>
    static void ToFirstVersion(string path) => Execute("""
        ALTER TABLE account DROP COLUMN digest;
        ALTER TABLE account DROP COLUMN saved;
        ALTER TABLE member DROP COLUMN digest;
        PRAGMA user_version = 0;
        PRAGMA application_id = 0;
        """, path);

    void Execute(string sql) => Execute(sql, File);

    /// <summary>
    /// Opens a connection of its own and closes it again. When no other is open, closing folds the
    /// log into the database, which some tests use on purpose.
    /// </summary>
    static void Execute(string sql, string path)
    {
        using var file = DatabaseFile.Connect(path);
        DatabaseFile.Execute(file, sql);
    }

    /// <summary>
    /// The end picks the file: empty for the database itself, "-wal" for its log. The bytes are
    /// changed in place, so the length stays the same.
    /// </summary>
    void Change(string end, Action<byte[]> change)
    {
        byte[] bytes = System.IO.File.ReadAllBytes(File + end);
        change(bytes);
        System.IO.File.WriteAllBytes(File + end, bytes);
    }
}
