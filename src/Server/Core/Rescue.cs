using System.Text;
using System.Text.RegularExpressions;
using Google.Protobuf;
using Microsoft.Data.Sqlite;

namespace Brimwold.Server;

/// <summary>Makes a new database of what can still be read of a damaged one and of its copy.</summary>
sealed partial class Rescue(string path, string copy)
{
    /// <summary>A shorter file passes for a new one.</summary>
    const int LeastLength = 512;

    static readonly string[] Ends = ["", "-wal", "-shm"];

    readonly string _half = path + ".half", _next = path + ".new";

    /// <summary>What SQLite would pass over without a word, or takes for a full disk; null when all is there.</summary>
    public string? FindLoss()
    {
        foreach (var end in Ends)
            if (Path.Exists(path + end) && !IsFile(path + end)) return $"{Path.GetFileName(path + end)} is no file any more";
        if (Path.Exists(copy) && new FileInfo(path) is not { Exists: true, Length: >= LeastLength }) return "it is gone";
        if (IsReadOnly(path)) return "its header is damaged";
        // Both are deleted together at a good end.
        if (File.Exists(path + "-shm") && !File.Exists(path + "-wal")) return "its log is gone";
        return File.Exists(path + "-wal") && !WriteAheadLog.IsWhole(File.ReadAllBytes(path + "-wal")) ? "its log is damaged" : null;
    }

    /// <returns>Where the damaged file lies now.</returns>
    /// <param name="changes">So many were written. The new file counts on from there.</param>
    /// <exception cref="NewerDataException">A newer game has written the file or its copy, and can read more of them.</exception>
    public string Run(long changes)
    {
        OwnFile.ClearWay(_half);
        foreach (var end in Ends) File.Delete(_half + end);
        using (var rescued = DatabaseFile.Open(_half))
        {
            // A file that does not tell is the one that was played with.
            long inFile = CountChanges(path, unreadable: long.MaxValue), inCopy = CountChanges(copy, unreadable: 0);
            DatabaseFile.Execute(rescued, "BEGIN");
            foreach (var file in inCopy > inFile ? [copy, path] : new[] { path, copy }) Take(file, rescued);
            DatabaseFile.CountOn(rescued, Math.Max(changes, inCopy) + 1);
            DatabaseFile.Execute(rescued, "COMMIT");
        }
        File.Move(_half, _next, overwrite: true);
        return Swap();
    }

    /// <summary>After a kill in the middle of <see cref="Run"/>, when the new file was whole and the damaged one had begun to move.</summary>
    /// <returns>Where the damaged file lies now; null when there was nothing to finish.</returns>
    public string? Finish() => !Path.Exists(path) && File.Exists(_next) ? Swap() : null;

    /// <summary>How many changes a file holds. One of an earlier game has not counted them.</summary>
    public static long CountChanges(string file, long unreadable)
    {
        if (!IsFile(file)) return 0;
        try
        {
            using var opened = DatabaseFile.Connect(file, write: false);
            return DatabaseFile.CountChanges(opened);
        }
        catch (SqliteException e) { return e.SqliteErrorCode == SQLitePCL.raw.SQLITE_ERROR ? 0 : unreadable; }
    }

    /// <summary>Gives something another name, whatever it is.</summary>
    public static string SetAside(string path, string word, params string[] ends)
    {
        string aside = $"{path}.{word}-{DateTime.UtcNow:yyyyMMddHHmmssfff}";
        foreach (var end in ends)
            if (Path.Exists(path + end)) Directory.Move(path + end, aside + end);
        return aside;
    }

    /// <summary>Replaces the digests of phone and identity numbers, whatever else is damaged: both kinds are equally long.</summary>
    public static void SealAside(string folder, Func<string, string> seal)
    {
        foreach (var file in Directory.GetFiles(folder, "server*.db.*-*"))
        {
            string text = Encoding.Latin1.GetString(File.ReadAllBytes(file));
            var digests = MemberDigest().Matches(text).Select(match => match.Groups[1].Value).Distinct().ToList();
            if (digests.Count > 0) OwnFile.Write(file, Encoding.Latin1.GetBytes(digests.Aggregate(text, (rest, digest) => rest.Replace(digest, seal(digest), StringComparison.Ordinal))));
        }
    }

    /// <summary>As it stands in the state of a member: the number of its field, its length, and itself.</summary>
    [GeneratedRegex("[\x1A\x3A]@([0-9a-f]{64})")]
    private static partial Regex MemberDigest();

    string Swap()
    {
        string aside = SetAside(path, "damaged", Ends);
        File.Move(_next, path);
        return aside;
    }

    /// <summary>No folder, and no link to something that is gone.</summary>
    public static bool IsFile(string path) => File.Exists(path) && File.ResolveLinkTarget(path, returnFinalTarget: true) is null or { Exists: true };

    /// <summary>SQLite writes into no file with a format that it does not know.</summary>
    static bool IsReadOnly(string path)
    {
        const int writeFormat = 18, newest = 2;
        if (!File.Exists(path)) return false;
        using var file = File.OpenHandle(path, share: FileShare.ReadWrite);
        var format = new byte[1];
        return RandomAccess.Read(file, format, writeFormat) == 1 && format[0] > newest;
    }

    /// <summary>Adds the rows that are not there yet.</summary>
    static void Take(string file, SqliteConnection rescued)
    {
        if (!IsFile(file)) return;
        try
        {
            using var damaged = DatabaseFile.Connect(file, write: false);
            DatabaseFile.CheckVersion(damaged);
            bool isFirst = DatabaseFile.IsOfFirstVersion(damaged);
            long before = CountAccounts(rescued);
            Take(isFirst ? DatabaseFile.FirstAccounts : $"* FROM account WHERE {DatabaseFile.WholeAccount}", "account", "userId", damaged, rescued, Player.Parser);
            // Answers that are newer than the player's state tell of what he does not have any more.
            if (CountAccounts(rescued) > before) DatabaseFile.Execute(rescued, "DELETE FROM answer");
            Take(isFirst ? DatabaseFile.FirstMembers : $"* FROM member WHERE {DatabaseFile.WholeMember}", "member", "id", damaged, rescued, Member.Parser);
            Take("* FROM answer", "answer", "guid", damaged, rescued);
        }
        catch (SqliteException) { }
    }

    /// <summary>From both ends up to the damaged place.</summary>
    /// <param name="states">Leaves out whose state cannot be read. The digest of a row that comes from the first version does not tell.</param>
    static void Take(string rows, string table, string key, SqliteConnection damaged, SqliteConnection rescued, MessageParser? states = null)
    {
        foreach (var order in new[] { "", "DESC" })
            try
            {
                using var query = new SqliteCommand($"SELECT {rows} ORDER BY {key} {order}", damaged);
                using var row = query.ExecuteReader();
                while (row.Read())
                {
                    if (states != null && row["state"] is byte[] state && !CanRead(states, state)) continue;
                    var names = Enumerable.Range(0, row.FieldCount).Select(i => $"$v{i}").ToArray();
                    using var insert = new SqliteCommand($"INSERT OR IGNORE INTO {table} VALUES ({string.Join(", ", names)})", rescued);
                    for (int i = 0; i < names.Length; i++) insert.Parameters.AddWithValue(names[i], row.GetValue(i));
                    insert.ExecuteNonQuery();
                }
                return;
            }
            catch (SqliteException) { }
    }

    static bool CanRead(MessageParser states, byte[] state)
    {
        try { return states.ParseFrom(state) != null; }
        catch (InvalidProtocolBufferException) { return false; }
    }

    static long CountAccounts(SqliteConnection rescued) => (long)DatabaseFile.Read(rescued, "SELECT count(*) FROM account")!;
}
