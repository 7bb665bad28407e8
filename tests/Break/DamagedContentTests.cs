/*
 * Damages one content file in memory and checks that the game still starts, plays a battle or says
 * plainly that it cannot. DamagedContent wraps the real source and answers differently for a
 * single path, so no file on disk is touched. Each round of the long test picks a file and a way
 * from Damage, goes through start, battle and end, and gathers faults instead of stopping at the
 * first. Afterwards the log is judged as well, because a flood of errors also counts as a fault.
 */
namespace Brimwold.Game.Tests;

/// <summary>Starts the game with one damaged file of its content, and begins a battle.</summary>
[Collection("Game")]
public sealed class DamagedContentTests : StartTest
{
    /// <summary>
    /// Gone is the last of the ways that leave nothing of the file, null and empty; for these the
    /// log is not judged. Noise is the way of random bytes, which may give more than MostLines
    /// errors, though no more than MostEqual of the same kind.
    /// </summary>
    const int MostLines = 30, MostEqual = 2, Gone = 1, Noise = 3;

    static readonly string[] Kinds = ["tables", "text", "ui", "rigs", "art", "sounds"];

    [Fact]
    public void The_game_starts_and_tells_in_a_few_lines_what_is_wrong()
    {
        var random = new Random(Seed);
        using var sources = FolderFiles.Find()!;
        var faults = new List<string>();
        for (int i = 0; i < Effort.Times(3); i++)
        {
            var paths = sources.List(Kinds[i % Kinds.Length]).Where(path => !path.EndsWith(".md")).ToArray();
            string path = paths[random.Next(paths.Length)], stage = "the start";
            // Ways 0 to 6 are drawn here; 5 and 6 both turn a single bit.
            int way = random.Next(7);
            Logged = [];
            try
            {
                Content = new DamagedContent(sources, path, Damage.Do(sources.ReadBytes(path)!, way, random));
                Start();
                App.Step();
                // The start ends either with the panel or with a note to the player. The note is a
                // good end, and the continue below then passes over the check of the log too.
                StepUntil(() => Panel is { background.Active: true } || SdkDialog.Current is NoteDialog);
                if (SdkDialog.Current is NoteDialog) continue;
                Enter();
                // The stage goes into the text of a fault, and it also decides which exceptions
                // are forgiven: a damaged table may prevent the battle, but not the start.
                stage = "the battle";
                GameDataHub.Mode.SetMode(GameMode.MainMission, 1, isResume: false);
                GameDataHub.Mode.Handler!.EnterGame();
                Steps(600);
                if (BattleManager.PlayerState is not { Hp: > 0 }) faults.Add($"{path}, way {way}: there is no battle");
                stage = "the end";
                App.Stop();
            }
            // A true sentence is as good as the game.
            catch (Exception) when (SdkDialog.Current is NoteDialog) { }
            // Without its hero or its waves no battle begins.
            catch (Exception) when (path.StartsWith("tables/") && stage == "the battle") { }
            catch (Exception e) { faults.Add($"{path}, way {way}, {stage}: {e}"); }
            // Text before the error mark is cut off and the first line of the stack added, so that
            // the same error from the same place groups together. Without the mark IndexOf gives
            // -1, and the text stays whole.
            var errors = Logged.Where(entry => entry.Kind >= LogKind.Error).Select(entry => entry.Text[(entry.Text.IndexOf("][Error]") + 1)..] + entry.Stack?.Split('\n')[0]).ToList();
            // Thirty-one different errors are a fault for a cleared stretch but not for noise.
            // Three equal ones are a fault for both.
            if (way > Gone && (errors.Count > MostLines && way != Noise || errors.GroupBy(text => text).Any(group => group.Count() > MostEqual)))
                faults.Add($"{path}, way {way}: {errors.Count} lines, like {errors.GroupBy(text => text).MaxBy(group => group.Count())!.Key}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Without_a_part_of_its_first_page_it_says_so()
    {
        Content = new DamagedContent(FolderFiles.Find()!, "ui/Common/StartProgress.xml", null);
        Start();
        StepUntil(() => SdkDialog.Current is NoteDialog);
    }

    [Fact]
    public void Without_levels_a_battle_begins()
    {
        // The empty array is a file that exists and has no content, unlike null, which means that
        // it is gone.
        Content = new DamagedContent(FolderFiles.Find()!, "tables/RoleLevel.csv", []);
        Start();
        Enter();
        GameDataHub.Mode.SetMode(GameMode.MainMission, 1, isResume: false);
        GameDataHub.Mode.Handler!.EnterGame();
        Steps(600);
        // Experience is added because this is where a table of levels without rows would be asked.
        BattleManager.PlayerState!.AddExp(100);
        Assert.True(BattleManager.PlayerState.Hp > 0);
    }

    /// <param name="damaged">Null: the file is gone.</param>
    sealed class DamagedContent(IFileSource files, string damagedPath, byte[]? damaged) : IFileSource
    {
        public event Action<string>? Changed { add { } remove { } }

        public Stream? Open(string path) => path != damagedPath ? files.Open(path) : damaged == null ? null : new MemoryStream(damaged);
        /// <summary>
        /// A file that is gone must be missing from the list too, or List would name a path for
        /// which Open gives null.
        /// </summary>
        public IEnumerable<string> List(string folder) => files.List(folder).Where(path => path != damagedPath || damaged != null);
        /// <summary>
        /// The length of the damaged bytes serves as the stamp, and 0 when the file is gone.
        /// </summary>
        public long Stamp(string path) => path == damagedPath ? damaged?.Length ?? 0 : files.Stamp(path);
    }
}
