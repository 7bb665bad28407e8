using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;
using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

/// <summary>Opens files of SQLite, and tells whether they hold what was written.</summary>
static class DatabaseFile
{
    public const string InMemory = ":memory:";

    /// <summary>Raise it when an older game could no longer read the file.</summary>
    const int Version = 2;

    // The write-ahead log may grow to some 16 MB: tidying it up takes as long as a dozen requests.
    const string Settings = """
        PRAGMA journal_mode = WAL;
        PRAGMA secure_delete = ON;
        PRAGMA synchronous = FULL;
        PRAGMA wal_autocheckpoint = 4000;
        """;

    // Accounts and members carry a digest of their row: a wrong byte would otherwise pass for a number of the player's.
    const string Tables = """
        CREATE TABLE IF NOT EXISTS account (userId INTEGER PRIMARY KEY, owner TEXT, device TEXT, token TEXT UNIQUE, lastLogin INTEGER, state BLOB, saved INTEGER, digest INTEGER);
        CREATE INDEX IF NOT EXISTS accountByDevice ON account (device);
        CREATE TABLE IF NOT EXISTS member (id INTEGER PRIMARY KEY, outside TEXT UNIQUE, token TEXT UNIQUE, identity TEXT UNIQUE, state BLOB, digest INTEGER);
        CREATE TABLE IF NOT EXISTS answer (guid TEXT PRIMARY KEY, time INTEGER, frame BLOB) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS answerByTime ON answer (time);
        CREATE TABLE IF NOT EXISTS change (id INTEGER PRIMARY KEY, number INTEGER, digest INTEGER);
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

    // Twice: one wrong bit would otherwise ask for an update for ever.
    static readonly string WriteVersion = $"PRAGMA user_version = {Version}; PRAGMA application_id = {Version};";

    const string ReadTables = "SELECT group_concat(type || name || tbl_name || ifnull(sql, ''), ';') FROM (SELECT * FROM sqlite_master ORDER BY name)";

    // After one wrong bit in the name of a table or a column SQLite does not find what is there.
    static readonly Lazy<object?> WholeTables = new(static () =>
    {
        using var fresh = Open(InMemory);
        return Read(fresh, ReadTables);
    });

    public const string
        WholeAccount = "digest IS digest(userId, owner, device, token, lastLogin, state, saved)",
        WholeMember = "digest IS digest(id, outside, token, identity, state)";

    /// <summary>Rows from before there were digests, as they are written now.</summary>
    public const string
        FirstAccounts = "*, lastLogin, digest(userId, owner, device, token, lastLogin, state, lastLogin) FROM account",
        FirstMembers = "*, digest(id, outside, token, identity, state) FROM member";

    const string WholeChange = "digest IS digest(id, number)";

    const string FindDamagedRow = $"""
        SELECT 'account ' || userId FROM account WHERE NOT ({WholeAccount})
        UNION ALL SELECT 'member ' || id FROM member WHERE NOT ({WholeMember})
        UNION ALL SELECT 'change ' || id FROM change WHERE NOT ({WholeChange})
        """;

    /// <summary>Makes the file when there is none. A damaged one stays as it is, with its log.</summary>
    /// <param name="changes">It must hold at least so many.</param>
    /// <exception cref="InvalidDataException">It is damaged; SQLite may also say so itself.</exception>
    /// <exception cref="NewerDataException">A newer game has written it.</exception>
    public static SqliteConnection Open(string path, long changes = 0)
    {
        if (path != InMemory) OwnFile.Prepare(path);
        var file = Connect(path);
        try
        {
            KeepLog(file, true);
            // The quick check does not compare indexes with their tables.
            if (Read(file, "PRAGMA integrity_check(1)") is not "ok" and var fault) throw new InvalidDataException($"{fault}");
            CheckVersion(file);
            Execute(file, Settings);
            Execute(file, $"BEGIN; {(IsOfFirstVersion(file) ? FromFirstVersion : "")} {Tables} {(Versions(file) is (Version, Version) ? "" : WriteVersion)} COMMIT");
            if (path != InMemory && !Equals(Read(file, ReadTables), WholeTables.Value)) throw new InvalidDataException("its tables have other names");
            if (Read(file, FindDamagedRow) is { } row) throw new InvalidDataException($"the row of {row} is not what was written");
            if (CountChanges(file) is var known && known < changes) throw new InvalidDataException($"it holds {known} changes of {changes}");
            KeepLog(file, false);
            return file;
        }
        catch (Exception e)
        {
            file.Dispose();
            // What is asked here is always the same, so it is the file that is wrong.
            if (e is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_ERROR }) throw new InvalidDataException(e.Message, e);
            throw;
        }
    }

    public static SqliteConnection Connect(string path, bool write = true)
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

    /// <exception cref="NewerDataException">A newer game has written the file.</exception>
    public static void CheckVersion(SqliteConnection file)
    {
        var (version, again) = Versions(file);
        if (Math.Min(version, again) > Version) throw new NewerDataException($"{file.DataSource} has version {version}, this game knows {Version}");
    }

    /// <summary>There were no digests then.</summary>
    public static bool IsOfFirstVersion(SqliteConnection file) =>
        Read(file, "SELECT name FROM sqlite_master WHERE name = 'member' AND sql NOT LIKE '%digest%'") != null;

    /// <summary>How many changes it holds; 0 when nobody has counted them.</summary>
    public static long CountChanges(SqliteConnection file) => Read(file, $"SELECT number FROM change WHERE {WholeChange}") as long? ?? 0;

    public static void CountOn(SqliteConnection file, long changes) => Execute(file, $"INSERT OR REPLACE INTO change VALUES (1, {changes}, digest(1, {changes}))");

    /// <summary>The first value of the first row; null when there is none.</summary>
    public static object? Read(SqliteConnection file, string sql)
    {
        using var command = new SqliteCommand(sql, file);
        return command.ExecuteScalar();
    }

    public static void Execute(SqliteConnection file, string sql)
    {
        using var command = new SqliteCommand(sql, file);
        command.ExecuteNonQuery();
    }

    public static long Digest(params object?[] values)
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

    /// <summary>The file does not hold what was written.</summary>
    public static bool IsDamage(Exception e) => e is InvalidDataException or InvalidProtocolBufferException
        or SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB }
        or SqliteException { SqliteExtendedErrorCode: SQLitePCL.raw.SQLITE_IOERR_READ or SQLitePCL.raw.SQLITE_IOERR_SHORT_READ };

    /// <summary>Whether the disk has failed, not the request.</summary>
    public static bool IsDiskFault(Exception e) => e is IOException or UnauthorizedAccessException or SqliteException
    {
        SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL or SQLitePCL.raw.SQLITE_IOERR or SQLitePCL.raw.SQLITE_READONLY or SQLitePCL.raw.SQLITE_CANTOPEN or SQLitePCL.raw.SQLITE_PERM
    };

    static (long, long) Versions(SqliteConnection file) => ((long)Read(file, "PRAGMA user_version")!, (long)Read(file, "PRAGMA application_id")!);

    /// <summary>SQLite folds what it can read of a log into the file when that is closed, and deletes the rest.</summary>
    static void KeepLog(SqliteConnection file, bool isKept) =>
        SQLitePCL.raw.sqlite3_db_config(file.Handle, SQLitePCL.raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, isKept ? 1 : 0, out _);
}
