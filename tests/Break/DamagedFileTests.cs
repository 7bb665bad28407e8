/*
 * Records all the game's files except logs after an unsettled end, then spoils them one at a time
 * and starts the game on each damaged set. The test fights a battle, notes the gold at a login,
 * fights again and waits until everything is written before it takes the files. Start stops the
 * game, empties the folder, restores a set, opens the game and returns the gold. Faults are
 * gathered, so one failure does not hide the rest.
 */
namespace Brimwold.Game.Tests;

/// <summary>Damages each file that the game keeps for the player, after a kill, and starts again.</summary>
[Collection("Game")]
public sealed class DamagedFileTests : NetTest
{
    [Fact]
    public void The_player_loses_no_more_than_what_followed_his_last_start()
    {
        LogIn();
        Fight(win: false);
        StepUntil(() => !IsWaiting);
        Open();
        int atStart = (int)LogIn().UserCurrency.Coins;
        ulong id = User.Account.UserId;
        Fight(win: false);
        // The second battle must have reached the server and the disk, or the recorded files would
        // not hold its gold.
        StepUntil(() => !IsWaiting && !HttpNetManager.Instance.IfHaveSyncCache && FileMgr.Instance.IsWritten);
        Prefs.SaveNow();
        Dictionary<string, byte[]> files = [];
        // A kill finds all files at one moment. The server writes nothing while it does this.
        Change(_ => files = Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Where(file => !file.Contains("logs")).Order(StringComparer.Ordinal).ToDictionary(file => file, Read));
        App.Stop();
        // The undamaged files give the gold to expect. It must exceed atStart, or a fall back to
        // the earlier state could not be told from a full recovery.
        int last = Start(files);
        Assert.True(last > atStart);

        var random = new Random(Seed);
        var faults = new List<string>();
        foreach (var (file, bytes) in files)
            for (int way = 0; way < Effort.Times(1); way++)
            {
                var damaged = new Dictionary<string, byte[]>(files);
                damaged.Remove(file);
                // A single round picks a kind at random; several rounds go through all in turn.
                // Kinds below Damage.Ways change the bytes, the next puts a directory there, and
                // the last a link to nowhere.
                int kind = Effort.Times(1) == 1 ? random.Next(Damage.Ways + 2) : way % (Damage.Ways + 2);
                if (kind < Damage.Ways && Damage.Do(bytes, kind, random) is { } rest) damaged[file] = rest;
                string what = $"{Path.GetRelativePath(Folder, file)}, way {kind}";
                try
                {
                    int gold = Start(damaged, () =>
                    {
                        if (kind == Damage.Ways) Directory.CreateDirectory(file);
                        else if (kind > Damage.Ways) File.CreateSymbolicLink(file, "gone");
                    });
                    // Only files with server.db in their path may fall back to the earlier gold,
                    // and the player must stay the same.
                    if (gold != last && !(gold == atStart && file.Contains("server.db")) || User.Account.UserId != id) faults.Add($"{what}: {gold} gold instead of {last}, player {User.Account.UserId}");
                }
                catch (Exception e) { faults.Add($"{what}: {e}"); }
            }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <returns>The player's gold.</returns>
    /// <param name="spoil">Puts something else in the place of a file.</param>
    int Start(Dictionary<string, byte[]> files, Action? spoil = null)
    {
        App.Stop();
        Directory.Delete(Folder, recursive: true);
        foreach (var (file, bytes) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
        // This must come after the files are restored and before the game opens them.
        spoil?.Invoke();
        Open();
        return (int)LogIn().UserCurrency.Coins;
    }

    /// <summary>Also while the game has it open.</summary>
    internal static byte[] Read(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
