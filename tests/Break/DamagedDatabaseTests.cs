/*
 * Checks which state the server's database falls back to when its files are damaged. Play writes a
 * history once, with gold rising from 3 to 25, and keeps the bytes of all files as they were while
 * the database was still open. Check then lays these files out anew with some of them damaged,
 * starts the database twice and compares the gold with the least that the undamaged parts allow.
 * _reach ties each amount of gold to a length of the log, and _told gathers the reports of damage.
 */
using Brimwold.Server;
using Brimwold.Server.State;
using Proto.Common;

namespace Brimwold.Game.Tests;

/// <summary>Damages the server's file, its log and its copy after a kill, one by one and in pairs.</summary>
public sealed class DamagedDatabaseTests : IDisposable
{
    const string File = "server.db", Log = "server.db-wal", Copy = "server.copy.db";
    const ulong Id = 10001;
    const uint AtLogin = 3, Last = 25;

    static readonly string[][] Pairs = [[File], [Log], [Copy], [File, Log], [File, Copy], [Log, Copy]];

    readonly string _folder = Directory.CreateTempSubdirectory("damaged-").FullName;
    readonly Dictionary<string, byte[]> _files = [];

    /// <summary>How long the log was when the player had so much gold.</summary>
    readonly Dictionary<uint, long> _reach = [];
    readonly List<DateTimeOffset?> _told = [];

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_player_goes_on_with_the_newest_good_state_and_knows_when_it_is_not_the_last()
    {
        Play();
        var random = new Random(int.TryParse(Environment.GetEnvironmentVariable("BRIMWOLD_SEED"), out int seed) ? seed : 1);
        var faults = new List<string>();
        for (int i = 0; i < Effort.Times(30); i++)
        {
            string[] names = Pairs[i % Pairs.Length];
            // Both files of a pair are damaged in the same way, though at places of their own.
            int way = random.Next(Damage.Ways);
            var damaged = names.ToDictionary(name => name, name => Damage.Do(_files[name], way, random));
            string what = $"{i}: {string.Join(" and ", names)}, way {way}";
            try { Check(damaged, what, faults); }
            catch (Exception e) { faults.Add($"{what}: {e}"); }
        }
        Assert.True(faults.Count == 0, $"{faults.Count} faults\n{string.Join('\n', faults.Take(20))}");
    }

    void Check(Dictionary<string, byte[]?> damaged, string what, List<string> faults)
    {
        // What the last round left must go first, or a file that is meant to be missing would
        // still lie there.
        foreach (var file in Directory.GetFiles(_folder)) System.IO.File.Delete(file);
        foreach (var (name, bytes) in _files)
            if (damaged.GetValueOrDefault(name, bytes) is { } rest) System.IO.File.WriteAllBytes(Path.Combine(_folder, name), rest);
        // Damage can leave the bytes as they were, for instance when it clears a stretch that was
        // zero already. So the bytes decide, not the fact that the file was chosen.
        bool IsWhole(string name) => !damaged.TryGetValue(name, out var bytes) || bytes != null && bytes.AsSpan().SequenceEqual(_files[name]);

        _told.Clear();
        uint gold = Start();
        // A whole copy promises the state at login, 3. A whole main file promises more: 25 with
        // its whole log, otherwise what the log holds up to its first changed byte. A log that is
        // gone shares no byte, and Reach then gives 3.
        uint least = IsWhole(Copy) ? AtLogin : 0;
        if (IsWhole(File)) least = IsWhole(Log) ? Last : Reach(_files[Log].AsSpan().CommonPrefixLength(damaged[Log]));
        if (gold < least || gold > Last) faults.Add($"{what}: {gold} gold instead of {least}");
        // Less than 25 must be reported exactly once, no matter how many files were damaged.
        if (gold < Last && _told is not [_]) faults.Add($"{what}: {gold} gold, and nobody says so");
        int told = _told.Count;
        // The first start has to leave a settled state: the second finds the same gold and reports
        // nothing more.
        if (Start() != gold || _told.Count > told) faults.Add($"{what}: another start ends elsewhere");
    }

    /// <summary>What the first bytes of the log hold.</summary>
    uint Reach(long bytes) => _reach.Where(change => change.Value <= bytes).Select(change => change.Key).DefaultIfEmpty(AtLogin).Max();

    /// <summary>Two players come, then one of them plays until his game is killed.</summary>
    void Play()
    {
        using var database = Open();
        for (int i = 0; i < 200; i++) database.Save(null, ($"old {i}", i, new byte[100]));
        foreach (ulong id in new[] { Id, Id + 1 })
        {
            database.Save(new Member { Id = id, Type = "traditional", OutsideId = $"{id}", TokenDigest = $"{id}" });
            database.Enter(Account(id, AtLogin), 0);
        }
        database.Save(Account(Id, AtLogin), null);
        for (uint gold = AtLogin + 1; gold <= Last; gold++)
        {
            database.Save(Account(Id, gold), ($"{gold}", gold, new byte[300]));
            // The length is taken right after the save, while the database is open and its log
            // still lies beside it.
            _reach[gold] = new FileInfo(Path.Combine(_folder, Log)).Length;
        }
        // The files are read before the using closes the database, so they are what a kill would
        // leave.
        foreach (var file in Directory.GetFiles(_folder)) _files[Path.GetFileName(file)] = DamagedFileTests.Read(file);
    }

    uint Start()
    {
        using var database = Open();
        // What he does next must be possible.
        var account = database.FindByDevice($"{Id}");
        // When nobody is found, an account with 0 gold is saved, so that a second start gives 0 as
        // well.
        database.Save(account ?? Account(Id, 0), null);
        return account?.Player.Currency.Coins ?? 0;
    }

    Database Open() => new(new() { Folder = _folder, TellDamage = _told.Add });

    /// <summary>
    /// All 900 items carry the gold as their count, so each save changes a large record and not
    /// just one number.
    /// </summary>
    static Account Account(ulong id, uint gold) => new()
    {
        UserId = id, Device = $"{id}", Token = $"{id}", LastLogin = 1,
        Player = new() { UserId = id, Currency = new() { Coins = gold }, Items = { Enumerable.Range(1, 900).Select(row => new ItemDto { RowId = (ulong)row, ItemId = 31, Count = gold }) } },
    };
}
