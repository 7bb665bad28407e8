/*
 * Turns the text of a tour into delegates that play it. Read looks up the first word of each line
 * in the table, and the entry found there takes its arguments from the same TourWords and gives
 * back a delegate. That one touches the game only once it is called with a TourPlayer. So a wrong
 * word fails before the first line plays, and a missing node only while its line plays. Names of
 * languages and skills are checked during reading, so the tables have to be open by then, as
 * TourRun sees to.
 */
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>
/// Number counts from 1 in the file, Text is trimmed, and Action already holds its arguments, so
/// playing reads no words.
/// </summary>
public sealed record TourLine(int Number, string Text, Action<TourPlayer> Action);

/// <summary>The actions of a tour by their first word. Each reads its line once and gives what is then played.</summary>
static class TourLanguage
{
    const float ButtonGrows = .4f;

    /// <summary>
    /// An entry has to take all its words in the outer function: Read calls End right after it, and
    /// what is left then is an error.
    /// </summary>
    static readonly Dictionary<string, Func<TourWords, Action<TourPlayer>>> Actions = new()
    {
        ["tap"] = words =>
        {
            List<Spot> spots = [words.Spot()];
            while (words.Take("or")) spots.Add(words.Spot());
            // "tap A" taps once and "tap A until B" repeats, but after an "or" the "until" is
            // required.
            if (spots.Count > 1) words.Skip("until");
            else if (!words.Take("until")) return player => player.Tap(spots[0]);
            var name = words.Next("a name");
            // Order counts: TapUntil takes the first spot that can be touched, and a point passes
            // without a look. In "tap 540 200 or Close until Done" Close never gets its turn.
            return player => player.TapUntil(spots, name);
        },
        ["press"] = words => { var spot = words.Spot(); return player => player.Press(spot); },
        ["move"] = words => { var spot = words.Spot(); return player => player.Move(spot); },
        ["release"] = _ => player => player.Release(),
        ["drag"] = words =>
        {
            // A name is one word and a point two, so in "drag 100 200 to Close" this takes both
            // numbers and leaves "to" next.
            var from = words.Spot();
            words.Skip("to");
            var to = words.Spot();
            return player => player.Drag(from, to);
        },
        ["key"] = words => { var key = words.Key(); return player => player.Strike(key); },
        ["type"] = words => { var text = words.Rest(); return player => player.Type(text); },
        ["copy"] = words => { var name = words.Next("a name"); return player => player.Copy(name); },
        ["wait"] = words =>
        {
            if (!words.Take("for")) { float seconds = words.Number(); return player => player.Wait(seconds); }
            // "a" and "no" are tried before names, so a node called just that cannot be waited
            // for. Whole words are compared: "wait for aBox" still means a node.
            if (words.Take("a"))
            {
                if (words.Take("shot")) return player => player.WaitForSight(RunningBattle.ShowsShot, "shot");
                words.Skip("monster");
                return player => player.WaitForSight(RunningBattle.ShowsMonster, "monster");
            }
            if (words.Take("no")) { var gone = words.Next("a name"); return player => player.WaitForNo(gone); }
            var name = words.Next("a name");
            return player => player.WaitFor(name);
        },
        ["sleep"] = words => { float hours = words.Number(); return player => { (Time.Clock as TourClock)?.Skip(hours); player.Wait(1); }; },
        ["expect"] = words => { var name = words.Next("a name"); var text = words.Rest(); return player => player.Expect(name, text); },
        ["allow"] = words => { var error = words.Rest(); return player => player.Errors.Allow(error); },
        ["speak"] = words => { var language = words.Language(); return player => player.Speak(language); },
        ["enter"] = _ => player => player.Enter(),
        ["home"] = _ => player => player.GoHome(),
        ["battle"] = words =>
        {
            var battle = Skirmish.Read(words);
            // Restart may return before the battle runs, hence the wait.
            return player => { player.Restart(battle.Begin); player.WaitForSight(() => RunningBattle.Runs, "battle"); };
        },
        ["offer"] = words =>
        {
            var skills = words.Names("a weapon or supply", [], SkirmishNames.All());
            return player =>
            {
                // WaitToTouch goes by name alone and could not tell an earlier offer from the new
                // one.
                player.WaitForSight(static () => !QevGame.UI.TryGetUI(WindowID.InGameSkillLearn, out _), "free table");
                RunningBattle.Offer(skills);
                player.WaitToTouch("SkillItemArray0");
            };
        },
        ["chest"] = _ => player => { RunningBattle.GiveChest(); player.WaitToTouch("ButtonStart"); player.Wait(ButtonGrows); },
        ["immortal"] = _ => _ => RunningBattle.MakeImmortal(),
        ["win"] = _ => player => End(player, won: true),
        ["lose"] = _ => player => End(player, won: false),
        ["window"] = words => { var (width, height) = ((int)words.Number(), (int)words.Number()); return player => player.Resize(width, height); },
        ["show"] = words => { var name = words.Next("a template"); return player => player.Show(name); },
        ["restart"] = _ => player => player.Restart(),
        ["picture"] = words => { var name = words.Next("a name"); return player => player.Picture(name); },
        ["languages"] = words => { var name = words.Next("a name"); return player => player.PictureAll(name); },
        ["film"] = words => { var (name, seconds) = (words.Next("a name"), words.Number()); return player => player.Film(name, seconds); },
    };

    /// <summary>What lies over the battle has to go first.</summary>
    static void End(TourPlayer player, bool won)
    {
        // Both have to hold at the same look; after 10 seconds without that the line fails and
        // nothing is ended.
        player.WaitForSight(static () => BattleManager.State == BattleState.InGame && !GameModules.IsPaused, "battle that goes on");
        RunningBattle.End(won);
    }

    /// <summary>Empty lines and those that begin with # are left out.</summary>
    public static List<TourLine> Read(string file, IEnumerable<string> lines)
    {
        var read = new List<TourLine>();
        int number = 0;
        foreach (var line in lines.Select(l => l.Trim()))
        {
            // Counted before lines are left out, so that errors give the place in the file.
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            try
            {
                var words = new TourWords(line);
                var word = words.Next("an action");
                if (!Actions.TryGetValue(word, out var action)) throw new TourException($"no such action; there are {string.Join(", ", Actions.Keys)}");
                read.Add(new(number, line, action(words)));
                words.End();
            }
            catch (TourException e) { throw new TourException($"{file}:{number}: {line}: {e.Message}"); }
        }
        return read;
    }
}
