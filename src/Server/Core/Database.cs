/*
 * Looks up accounts and earlier answers in SQLite and replaces them there. Lookups go through
 * Read, changes through WriteTogether, and both run their work inside Mend. WriteTogether commits
 * the rows it is given along with the next change number, then passes that number to the mark.
 * Commands are kept by their SQL text, and Command gives them the transaction that WriteTogether
 * has put into _transaction.
 */
using Google.Protobuf;
using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

/// <summary>Keeps accounts and the answers to repeatable requests. What was written is on the disk.</summary>
sealed partial class Database : IDisposable
{
    /// <summary>
    /// The key is the SQL itself, so values belong in parameters: a value inside the text would add
    /// another command each time.
    /// </summary>
    readonly Dictionary<string, SqliteCommand> _commands = [];
    SqliteTransaction? _transaction;

    public Account? FindByToken(string token) => FindAccount("token = $key", token);

    /// <summary>Of several on one device, the one that was used last.</summary>
    public Account? FindByDevice(string device) => FindAccount("device = $key", device);

    public Account? FindByOwner(string owner) => FindAccount("owner = $key", owner);
    public Account? FindWithoutOwner(string device) => FindAccount("device = $key AND owner IS NULL", device);
    /// <summary>
    /// On an empty table max still returns one row, holding NULL, hence the check.
    /// </summary>
    public ulong LastUserId => Read("SELECT max(userId) FROM account", row => row.IsDBNull(0) ? 0 : (ulong)row.GetInt64(0));

    public Account? FindById(ulong userId) => FindAccount("userId = $key", (long)userId);
    public byte[]? FindAnswer(string guid) => Read("SELECT frame FROM answer WHERE guid = $key", row => row.GetFieldValue<byte[]>(0), guid);

    /// <summary>Writes how the player is found.</summary>
    /// <param name="oldest">Answers from before that time are forgotten.</param>
    public void Enter(Account account, long oldest)
    {
        WriteTogether(() =>
        {
            Write("DELETE FROM answer WHERE time < $time", ("$time", oldest));
            Write(account);
        });
        // Reached only when the write succeeded. It makes the next Save fold, whatever account
        // that one brings.
        _isPrecious = true;
    }

    /// <summary>Writes the player's state and an answer.</summary>
    public void Save(Account? account, (string Guid, long Time, byte[] Frame)? answer)
    {
        if (account == null && answer == null) return;
        WriteTogether(() =>
        {
            if (account != null) Write(account);
            // The pattern does not match a null answer. Sharing the account's transaction keeps an
            // answer from being stored without the state it tells of.
            if (answer is var (guid, time, frame)) Write("INSERT OR REPLACE INTO answer VALUES ($guid, $time, $frame)", ("$guid", guid), ("$time", time), ("$frame", frame));
        });
        _isPrecious |= account is { IsPrecious: true };
        if (_isPrecious || Environment.TickCount64 >= _foldAt) Fold();
    }

    public void Dispose()
    {
        _isPrecious = true;
        Fold();
        Close();
        _mark?.Dispose();
    }

    /// <summary>
    /// The condition becomes part of the SQL, so it must be fixed text; only the key is a
    /// parameter.
    /// </summary>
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

    /// <summary>
    /// The order must be that of the table's columns and of WholeAccount. The cast matters: Digest
    /// counts a ulong as empty, while SQLite hands back a long.
    /// </summary>
    void Write(Account account) => WriteRow("account", (long)account.UserId, account.Owner, account.Device, account.Token, account.LastLogin, account.Player.ToByteArray(),
        _options.Time.GetUtcNow().ToUnixTimeSeconds());

    /// <summary>Replaces a row that carries its digest.</summary>
    void WriteRow(string table, params object?[] values)
    {
        var names = values.Select((_, i) => $"$v{i}").ToArray();
        // For "change" with 1 and 42 this gives VALUES ($v0, $v1, $digest), the digest being taken
        // over 1 and 42.
        Write($"INSERT OR REPLACE INTO {table} VALUES ({string.Join(", ", names)}, $digest)", [.. names.Zip(values), ("$digest", DatabaseFile.Digest(values))]);
    }

    T? Read<T>(string sql, Func<SqliteDataReader, T> convert, object? key = null) => Mend(() =>
    {
        using var row = Command(sql, key == null ? [] : [("$key", key)]).ExecuteReader();
        // The reader closes on return, so convert must take all it needs from the row.
        return row.Read() ? convert(row) : default;
    });

    /// <summary>When the program ends in between, nothing of it is written.</summary>
    void WriteTogether(Action write) => _changes = Mend(() =>
    {
        if (_switches is { DiskFull: true }) throw new IOException("the disk is full, as somebody wants to try it");
        using var transaction = _connection.BeginTransaction();
        _transaction = transaction;
        try
        {
            write();
            // With _changes at 41 the row says 42. If anything throws before the commit, the
            // transaction rolls back and _changes stays 41.
            WriteRow("change", 1L, _changes + 1);
            transaction.Commit();
        }
        finally { _transaction = null; }
        // Only after the commit, because Open refuses a database that holds fewer changes than it
        // is asked for.
        _mark?.Write(_changes + 1);
        return _changes + 1;
    });

    void Write(string sql, params (string, object?)[] values) => Command(sql, values).ExecuteNonQuery();

    SqliteCommand Command(string sql, params (string Name, object? Value)[] values)
    {
        if (!_commands.TryGetValue(sql, out var command)) _commands[sql] = command = new(sql, _connection);
        command.Transaction = _transaction;
        // A kept command still has the parameters of its last use.
        command.Parameters.Clear();
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value ?? DBNull.Value);
        return command;
    }
}
