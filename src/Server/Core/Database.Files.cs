using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

// The file, its log, its copy, and the mark that tells how far they reach.
sealed partial class Database
{
    const int FoldEvery = 180_000;

    readonly ServerOptions _options;
    readonly Switches? _switches;
    readonly string _path = DatabaseFile.InMemory, _copy = "";
    readonly Mark? _mark;
    SqliteConnection _connection;

    /// <summary>What was written, also into the copy.</summary>
    long _changes, _copied;

    /// <summary>What comes next is worth a copy.</summary>
    bool _isPrecious;
    long _foldAt;

    /// <summary>Sets a damaged file aside, and goes on with what can be read of it and of its copy.</summary>
    /// <exception cref="NewerDataException">A newer game has written the file.</exception>
    public Database(ServerOptions options, Switches? switches = null)
    {
        (_options, _switches) = (options, switches);
        if (options.Folder == null)
        {
            _connection = DatabaseFile.Open(_path);
            return;
        }
        OwnFile.MakeFolder(options.Folder);
        (_path, _copy) = (Path.Combine(options.Folder, "server.db"), Path.Combine(options.Folder, "server.copy.db"));
        _mark = new(Path.Combine(options.Folder, "server.mark"));
        var rescue = new Rescue(_path, _copy);
        string? aside = rescue.Finish(), loss = aside == null ? rescue.FindLoss() : null;
        long changes = Math.Max(_mark.Read(), Rescue.CountChanges(_copy, unreadable: 0));
        try
        {
            if (loss != null) throw new InvalidDataException(loss);
            _connection = DatabaseFile.Open(_path, changes);
        }
        catch (Exception e) when (DatabaseFile.IsDamage(e))
        {
            (aside, loss) = (rescue.Run(changes), e.Message);
            _connection = DatabaseFile.Open(_path);
        }
        Begin();
        if (aside != null) Tell(loss ?? "its rescue was cut off", aside);
    }

    /// <summary>Damage may show only while somebody plays. What can be saved is at hand then, and the work is done with that.</summary>
    T Mend<T>(Func<T> work)
    {
        bool isWhole = _transaction == null;
        try { return work(); }
        catch (Exception e) when (isWhole && _mark != null && DatabaseFile.IsDamage(e))
        {
            Close();
            string aside;
            try { aside = new Rescue(_path, _copy).Run(_changes); }
            catch
            {
                // The disk is full, perhaps: the next request tries again.
                _connection = DatabaseFile.Connect(_path);
                throw;
            }
            _connection = DatabaseFile.Open(_path);
            Begin();
            Tell(e.Message, aside);
            return work();
        }
    }

    void Begin()
    {
        _changes = DatabaseFile.CountChanges(_connection);
        _mark?.Write(_changes);
    }

    void Tell(string damage, string aside)
    {
        DateTimeOffset? saved = DatabaseFile.Read(_connection, "SELECT max(saved) FROM account") is long time ? DateTimeOffset.FromUnixTimeSeconds(time) : null;
        _options.Log($"{_path} is damaged ({damage}), it is kept as {aside}; {(saved == null ? "nothing could be saved" : $"what was saved of it is from {saved:u}")}");
        _options.TellDamage(saved);
    }

    /// <summary>Writes the log into the file: a log is lost as a whole by one wrong bit. What it holds is safe there as long as the disk is full.</summary>
    void Fold()
    {
        _foldAt = Environment.TickCount64 + FoldEvery;
        try { Command("PRAGMA wal_checkpoint(TRUNCATE)").ExecuteNonQuery(); }
        // Nothing is lost: the log stays.
        catch (SqliteException) { return; }
        if (_isPrecious) KeepCopy();
        _isPrecious = false;
    }

    /// <summary>For the day on which the file is damaged. A disk without room for it is no reason to stop.</summary>
    void KeepCopy()
    {
        if (_mark == null || _copied == _changes) return;
        string next = _copy + ".new";
        try
        {
            File.Delete(next);
            OwnFile.Prepare(next);
            Command("VACUUM INTO $file", ("$file", next)).ExecuteNonQuery();
            using (var file = File.Open(next, FileMode.Open)) file.Flush(flushToDisk: true);
            if (HoldsMore(_copy)) Rescue.SetAside(_copy, "before", "");
            File.Move(next, _copy, overwrite: true);
            _copied = _changes;
        }
        catch (Exception e) when (DatabaseFile.IsDiskFault(e) || DatabaseFile.IsDamage(e)) { }
    }

    /// <summary>An account that is not here, or a later state; perhaps, when it cannot be read. Whoever deleted his account has left an empty row.</summary>
    bool HoldsMore(string copy)
    {
        if (!Path.Exists(copy)) return false;
        if (Rescue.CountChanges(copy, unreadable: long.MaxValue) > _changes) return true;
        try
        {
            using var old = DatabaseFile.Connect(copy, write: false);
            using var query = new SqliteCommand("SELECT userId, token FROM account WHERE state IS NOT NULL", old);
            using var row = query.ExecuteReader();
            while (row.Read())
                if (Command("SELECT 1 FROM account WHERE userId = $id AND (token = $token OR state IS NULL)", ("$id", row.GetInt64(0)), ("$token", row.GetString(1))).ExecuteScalar() == null) return true;
            return false;
        }
        catch (Exception e) when (e is SqliteException or InvalidOperationException) { return true; }
    }

    void Close()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _commands.Clear();
        _connection.Dispose();
    }
}
