using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

// The file, its log and its copy.
sealed partial class Database
{
    /// <summary>Raise it when an older game could no longer read the file.</summary>
    const int Version = 1;

    const int FoldEvery = 180_000;

    // The write-ahead log may grow to some 16 MB: tidying it up takes as long as a dozen requests.
    const string Settings = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
        PRAGMA wal_autocheckpoint = 4000;
        """;

    // Before there were digests.
    const string FromFirstVersion = """
        ALTER TABLE account ADD COLUMN saved INTEGER;
        ALTER TABLE account ADD COLUMN digest INTEGER;
        ALTER TABLE member ADD COLUMN digest INTEGER;
        UPDATE account SET saved = lastLogin;
        UPDATE account SET digest = digest(userId, owner, device, token, lastLogin, state, saved);
        UPDATE member SET digest = digest(id, outside, token, identity, state);
        """;

    const string FindDamagedRow = """
        SELECT 'account ' || userId FROM account WHERE digest IS NOT digest(userId, owner, device, token, lastLogin, state, saved)
        UNION ALL SELECT 'member ' || id FROM member WHERE digest IS NOT digest(id, outside, token, identity, state)
        """;

    Database(string path, TimeProvider clock, string? copy = null)
    {
        (_clock, _copy) = (clock, copy);
        _connection = Connect(path);
        try
        {
            if (Read("PRAGMA quick_check(1)", row => row.GetString(0)) is not "ok" and var fault) throw new InvalidDataException(fault);
            long version = Read("PRAGMA user_version", row => row.GetInt64(0));
            if (version > Version) throw new NewerDataException($"{path} has version {version}, this game knows {Version}");
            Command(Settings).ExecuteNonQuery();
            WriteTogether(() =>
            {
                if (version == 0 && Read("SELECT name FROM sqlite_master WHERE name = 'member'", _ => true)) Write(FromFirstVersion);
                Write(Tables + MemberTable + $"PRAGMA user_version = {Version}");
            });
            if (Read(FindDamagedRow, row => row.GetString(0)) is { } damaged) throw new InvalidDataException($"the row of {damaged} is not what was written");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Sets a damaged file aside, and goes on with what can be read of it and of its copy.</summary>
    /// <exception cref="NewerDataException">A newer game has written the file.</exception>
    public static Database Open(ServerOptions options)
    {
        if (options.Folder == null) return new(":memory:", options.Time);
        Directory.CreateDirectory(options.Folder);
        string path = Path.Combine(options.Folder, "server.db"), copy = Path.Combine(options.Folder, "server.copy.db");
        var rescue = new Rescue(path, copy);
        rescue.Finish();
        Database database;
        try
        {
            if (rescue.FindLoss() is { } loss) throw new InvalidDataException(loss);
            database = new(path, options.Time, copy);
        }
        catch (Exception e) when (IsDamage(e))
        {
            string aside = rescue.Run(empty => new Database(empty, options.Time).Dispose());
            database = new(path, options.Time, copy);
            long saved = database.Read("SELECT max(saved) FROM account", row => row.IsDBNull(0) ? 0 : row.GetInt64(0));
            options.Log($"{path} is damaged ({e.Message}), it is kept as {aside}; {(saved == 0 ? "nothing could be saved" : $"what was saved of it is from {DateTimeOffset.FromUnixTimeSeconds(saved):u}")}");
            options.TellDamage(saved == 0 ? null : DateTimeOffset.FromUnixTimeSeconds(saved));
        }
        return database;
    }

    /// <summary>Whether the disk has failed, not the request.</summary>
    public static bool IsDiskFault(Exception e) => e is IOException or UnauthorizedAccessException or SqliteException
    {
        SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL or SQLitePCL.raw.SQLITE_IOERR or SQLitePCL.raw.SQLITE_READONLY or SQLitePCL.raw.SQLITE_CANTOPEN or SQLitePCL.raw.SQLITE_PERM
    };

    /// <summary>Writes the log into the file: a log is lost as a whole by one wrong bit. What it holds is safe there as long as the disk is full.</summary>
    void Fold()
    {
        _foldAt = Environment.TickCount64 + FoldEvery;
        try { Command("PRAGMA wal_checkpoint(TRUNCATE)").ExecuteNonQuery(); }
        catch (SqliteException e) when (IsDiskFault(e)) { return; }
        if (_hasLogin) KeepCopy();
        _hasLogin = false;
    }

    internal static SqliteConnection Connect(string path, bool write = true)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path, Pooling = false, Mode = write ? SqliteOpenMode.ReadWriteCreate : SqliteOpenMode.ReadOnly,
        }.ToString());
        connection.CreateFunction("digest", (object?[] values) => Digest(values), isDeterministic: true);
        try { connection.Open(); }
        catch
        {
            connection.Dispose();
            throw;
        }
        return connection;
    }

    static bool IsDamage(Exception e) => e is InvalidDataException or SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB };

    static long Digest(object?[] values)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var value in values)
        {
            byte[] bytes = value switch { byte[] blob => blob, string text => Encoding.UTF8.GetBytes(text), long number => BitConverter.GetBytes(number), _ => [] };
            hash.AppendData(BitConverter.GetBytes(bytes.Length));
            hash.AppendData(bytes);
        }
        return BitConverter.ToInt64(hash.GetHashAndReset());
    }

    /// <summary>For the day on which the file is damaged. A disk without room for it is no reason to stop.</summary>
    void KeepCopy()
    {
        if (_copy == null) return;
        string next = _copy + ".new";
        try
        {
            File.Delete(next);
            Command("VACUUM INTO $file", ("$file", next)).ExecuteNonQuery();
            using (var file = File.Open(next, FileMode.Open)) file.Flush(flushToDisk: true);
            File.Move(next, _copy, overwrite: true);
        }
        catch (Exception e) when (IsDiskFault(e)) { }
    }
}
