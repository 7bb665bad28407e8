using Google.Protobuf;
using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

/// <summary>Keeps accounts and the answers to repeatable requests. What was written is on the disk.</summary>
sealed partial class Database : IDisposable
{
    // The write-ahead log may grow to some 16 MB: tidying it up takes as long as a dozen requests.
    const string Tables = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
        PRAGMA wal_autocheckpoint = 4000;
        CREATE TABLE IF NOT EXISTS account (userId INTEGER PRIMARY KEY, owner TEXT, device TEXT, token TEXT UNIQUE, lastLogin INTEGER, state BLOB);
        CREATE INDEX IF NOT EXISTS accountByDevice ON account (device);
        CREATE TABLE IF NOT EXISTS answer (guid TEXT PRIMARY KEY, time INTEGER, frame BLOB) WITHOUT ROWID;
        """;

    readonly SqliteConnection _connection;
    readonly Dictionary<string, SqliteCommand> _commands = [];
    SqliteTransaction? _transaction;

    Database(string path)
    {
        _connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            _connection.Open();
            if (Read("PRAGMA quick_check(1)", row => row.GetString(0)) is not "ok" and var fault) throw new InvalidDataException(fault);
            Command(Tables + MemberTable).ExecuteNonQuery();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Sets a damaged file aside and begins a new one.</summary>
    /// <param name="folder">Null for a database in memory.</param>
    public static Database Open(string? folder, Action<string> log)
    {
        if (folder == null) return new(":memory:");
        Directory.CreateDirectory(folder);
        string path = Path.Combine(folder, "server.db");
        try { return new(path); }
        catch (Exception e) when (e is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB } or InvalidDataException)
        {
            string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMddHHmmss}";
            log($"{path} is damaged ({e.Message}), it is kept as {aside}");
            foreach (string end in new[] { "", "-wal", "-shm" })
                if (File.Exists(path + end)) File.Move(path + end, aside + end, overwrite: true);
            return new(path);
        }
    }

    public Account? FindByToken(string token) => FindAccount("token = $key", token);

    /// <summary>Of several on one device, the one that was used last.</summary>
    public Account? FindByDevice(string device) => FindAccount("device = $key", device);

    public Account? FindByOwner(string owner) => FindAccount("owner = $key", owner);
    public Account? FindWithoutOwner(string device) => FindAccount("device = $key AND owner IS NULL", device);
    public ulong LastUserId => Read("SELECT max(userId) FROM account", row => row.IsDBNull(0) ? 0 : (ulong)row.GetInt64(0));

    public Account? FindById(ulong userId) => FindAccount("userId = $key", (long)userId);
    public byte[]? FindAnswer(string guid) => Read("SELECT frame FROM answer WHERE guid = $key", row => row.GetFieldValue<byte[]>(0), guid);
    public void ForgetAnswers(long before) => Write("DELETE FROM answer WHERE time < $time", ("$time", before));

    /// <summary>Writes how the player is found.</summary>
    public void Enter(Account account) => Write("INSERT OR REPLACE INTO account VALUES ($id, $owner, $device, $token, $login, $state)", ("$id", (long)account.UserId),
        ("$owner", account.Owner), ("$device", account.Device), ("$token", account.Token), ("$login", account.LastLogin), ("$state", account.Player.ToByteArray()));

    /// <summary>Writes the player's state and an answer.</summary>
    public void Save(Account? account, (string Guid, long Time, byte[] Frame)? answer)
    {
        if (account == null && answer == null) return;
        WriteTogether(() =>
        {
            if (account != null) Write("UPDATE account SET state = $state WHERE userId = $id", ("$id", (long)account.UserId), ("$state", account.Player.ToByteArray()));
            if (answer is var (guid, time, frame)) Write("INSERT OR REPLACE INTO answer VALUES ($guid, $time, $frame)", ("$guid", guid), ("$time", time), ("$frame", frame));
        });
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _connection.Dispose();
    }

    Account? FindAccount(string condition, object key) =>
        Read($"SELECT userId, owner, device, token, lastLogin, state FROM account WHERE {condition} ORDER BY lastLogin DESC LIMIT 1", row => new Account
        {
            UserId = (ulong)row.GetInt64(0),
            Owner = row.IsDBNull(1) ? null : row.GetString(1),
            Device = row.GetString(2),
            Token = row.GetString(3),
            LastLogin = row.GetInt64(4),
            Player = Player.Parser.ParseFrom(row.GetFieldValue<byte[]>(5)),
        }, key);

    T? Read<T>(string sql, Func<SqliteDataReader, T> convert, object? key = null)
    {
        using var row = Command(sql, key == null ? [] : [("$key", key)]).ExecuteReader();
        return row.Read() ? convert(row) : default;
    }

    /// <summary>When the program ends in between, nothing of it is written.</summary>
    void WriteTogether(Action write)
    {
        using var transaction = _connection.BeginTransaction();
        _transaction = transaction;
        try
        {
            write();
            transaction.Commit();
        }
        finally { _transaction = null; }
    }

    void Write(string sql, params (string, object?)[] values) => Command(sql, values).ExecuteNonQuery();

    SqliteCommand Command(string sql, params (string Name, object? Value)[] values)
    {
        if (!_commands.TryGetValue(sql, out var command)) _commands[sql] = command = new(sql, _connection);
        command.Transaction = _transaction;
        command.Parameters.Clear();
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value ?? DBNull.Value);
        return command;
    }
}
