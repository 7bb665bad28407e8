using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

/// <summary>Makes a new database of what can still be read of a damaged one and of its copy.</summary>
sealed class Rescue(string path, string copy)
{
    static readonly string[] Ends = ["", "-wal", "-shm"];

    readonly string _half = path + ".half", _next = path + ".new";

    /// <summary>What SQLite would pass over without a word; null when all is there.</summary>
    public string? FindLoss()
    {
        if (File.Exists(copy) && new FileInfo(path) is not { Exists: true, Length: > 0 }) return "it is gone";
        // Both are deleted together at a good end.
        if (File.Exists(path + "-shm") && !File.Exists(path + "-wal")) return "its log is gone";
        return File.Exists(path + "-wal") && !WriteAheadLog.IsWhole(File.ReadAllBytes(path + "-wal")) ? "its log is damaged" : null;
    }

    /// <returns>Where the damaged file lies now.</returns>
    /// <param name="create">Makes an empty database.</param>
    public string Run(Action<string> create)
    {
        foreach (var end in Ends) File.Delete(_half + end);
        create(_half);
        using (var rescued = Database.Connect(_half))
        {
            Take(path, rescued);
            Take(copy, rescued);
        }
        File.Move(_half, _next, overwrite: true);
        return Swap();
    }

    /// <summary>After a kill in the middle of <see cref="Run"/>, when the new file was whole and the damaged one had begun to move.</summary>
    public void Finish()
    {
        if (!File.Exists(path) && File.Exists(_next)) Swap();
    }

    string Swap()
    {
        string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMddHHmmssfff}";
        foreach (var end in Ends)
            if (File.Exists(path + end)) File.Move(path + end, aside + end);
        File.Move(_next, path);
        return aside;
    }

    /// <summary>Adds the rows that are not there yet.</summary>
    static void Take(string file, SqliteConnection rescued)
    {
        if (!File.Exists(file)) return;
        try
        {
            using var damaged = Database.Connect(file, write: false);
            int before = Count(rescued);
            Take("account", "WHERE digest IS digest(userId, owner, device, token, lastLogin, state, saved)", "userId", damaged, rescued);
            // Answers that are newer than the player's state tell of what he does not have any more.
            if (Count(rescued) > before) Execute(rescued, "DELETE FROM answer");
            Take("member", "WHERE digest IS digest(id, outside, token, identity, state)", "id", damaged, rescued);
            Take("answer", "", "guid", damaged, rescued);
        }
        catch (SqliteException) { }
    }

    /// <summary>From both ends up to the damaged place.</summary>
    static void Take(string table, string condition, string key, SqliteConnection damaged, SqliteConnection rescued)
    {
        foreach (var order in new[] { "", "DESC" })
            try
            {
                using var query = new SqliteCommand($"SELECT * FROM {table} {condition} ORDER BY {key} {order}", damaged);
                using var row = query.ExecuteReader();
                while (row.Read())
                {
                    var names = Enumerable.Range(0, row.FieldCount).Select(i => $"$v{i}").ToArray();
                    using var insert = new SqliteCommand($"INSERT OR IGNORE INTO {table} VALUES ({string.Join(", ", names)})", rescued);
                    for (int i = 0; i < names.Length; i++) insert.Parameters.AddWithValue(names[i], row.GetValue(i));
                    insert.ExecuteNonQuery();
                }
                return;
            }
            catch (SqliteException) { }
    }

    static int Count(SqliteConnection rescued)
    {
        using var query = new SqliteCommand("SELECT count(*) FROM account", rescued);
        return (int)(long)query.ExecuteScalar()!;
    }

    static void Execute(SqliteConnection rescued, string sql)
    {
        using var command = new SqliteCommand(sql, rescued);
        command.ExecuteNonQuery();
    }
}
