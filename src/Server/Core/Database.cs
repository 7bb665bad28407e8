using Google.Protobuf;
using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

/// <summary>Keeps accounts and the answers to repeatable requests. What was written is on the disk.</summary>
sealed partial class Database : IDisposable
{
    // Accounts and members carry a digest of their row: a wrong byte would otherwise pass for a number of the player's.
    const string Tables = """
        CREATE TABLE IF NOT EXISTS account (userId INTEGER PRIMARY KEY, owner TEXT, device TEXT, token TEXT UNIQUE, lastLogin INTEGER, state BLOB, saved INTEGER, digest INTEGER);
        CREATE INDEX IF NOT EXISTS accountByDevice ON account (device);
        CREATE TABLE IF NOT EXISTS answer (guid TEXT PRIMARY KEY, time INTEGER, frame BLOB) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS answerByTime ON answer (time);
        """;

    readonly SqliteConnection _connection;
    readonly TimeProvider _clock;
    readonly string? _copy;
    readonly Dictionary<string, SqliteCommand> _commands = [];
    SqliteTransaction? _transaction;
    bool _hasLogin;
    long _foldAt;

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
    public void Enter(Account account)
    {
        Write(account);
        _hasLogin = true;
    }

    /// <summary>Writes the player's state and an answer.</summary>
    public void Save(Account? account, (string Guid, long Time, byte[] Frame)? answer)
    {
        if (account == null && answer == null) return;
        WriteTogether(() =>
        {
            if (account != null) Write(account);
            if (answer is var (guid, time, frame)) Write("INSERT OR REPLACE INTO answer VALUES ($guid, $time, $frame)", ("$guid", guid), ("$time", time), ("$frame", frame));
        });
        if (_hasLogin || Environment.TickCount64 >= _foldAt) Fold();
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _connection.Dispose();
    }

    Account? FindAccount(string condition, object key) =>
        Read($"SELECT userId, owner, device, token, lastLogin, state FROM account WHERE {condition} AND state IS NOT NULL ORDER BY lastLogin DESC LIMIT 1", row => new Account
        {
            UserId = (ulong)row.GetInt64(0),
            Owner = row.IsDBNull(1) ? null : row.GetString(1),
            Device = row.GetString(2),
            Token = row.GetString(3),
            LastLogin = row.GetInt64(4),
            Player = Player.Parser.ParseFrom(row.GetFieldValue<byte[]>(5)),
        }, key);

    void Write(Account account) => WriteRow("account", (long)account.UserId, account.Owner, account.Device, account.Token, account.LastLogin, account.Player.ToByteArray(),
        _clock.GetUtcNow().ToUnixTimeSeconds());

    /// <summary>Replaces a row that carries its digest.</summary>
    void WriteRow(string table, params object?[] values)
    {
        var names = values.Select((_, i) => $"$v{i}").ToArray();
        Write($"INSERT OR REPLACE INTO {table} VALUES ({string.Join(", ", names)}, $digest)", [.. names.Zip(values), ("$digest", Digest(values))]);
    }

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
