/*
 * Turns the command line into settings and hands them to one of the kinds of test play: chapters,
 * weapons or a month of daily players. A first word equal to Crew.Member goes another way: the
 * process joins the crew and parses nothing here. Otherwise one pass over the arguments fills the
 * variables, and then one of the four calls at the end runs. Arguments that can't be read give the
 * help and exit code 1.
 */
using System.Globalization;
using Brimwold.Balance;
using Brimwold.Engine;

const string help = """
    Plays battles without a window, as fast as it can (built with -c Release three times as fast), and tells how they went.

      Balance 1 2 3                 forty runs of each of these chapters, minute by minute
                                    (levels, bosses, evolutions, who hurts the hero, what each weapon does)
      Balance 2 --runs 100          more of them
      Balance 2 --gear 5            with what one wears in chapter 5
      Balance 1 --care 0.3          played by a beginner; 0: by somebody who only stands still
      Balance 1 --still             he does not move while a boss lives
      Balance 1 2 3 --table         only a line for each: what he came with, what it brought, how often he won
      Balance 1 2 3 --jobs 2        two battles side by side instead of one for each processor
      Balance arms                  what each weapon does at level 1, at level 5 and evolved, in attacks a second
      Balance arms --pictures DIR   and how it looks
      Balance arms 10031 12031      only these
      Balance month                 thirty days of players who come every day: how far they get, what they own and what they wait for
      Balance month --players 16    sooner, with fewer of them: they differ by a day from the next sixteen
      Balance month --morning 14    what one of them owns when he wakes up on day 14: the first line of a tour
    """;

int runs = 40, jobs = Environment.ProcessorCount, players = 64;
float care = 1;
string? pictures = null;
int? gear = null, morning = null;
List<int> numbers = [];
bool arms = false, month = false, table = false, still = false;
// Set before the branch below, so that it holds for a process that joins the crew too.
Log.Output = TextWriter.Null;
if (args is [Crew.Member, ..])
{
    Crew.Join(args);
    return 0;
}
try
{
    // An option with a value moves i on itself: of "2 --runs 100" the loop sees 2 and --runs,
    // which takes the 100, so numbers holds just 2. When the value is missing, args[++i] runs past
    // the end and the catch shows the help.
    for (int i = 0; i < args.Length; i++)
        switch (args[i])
        {
            case "arms": arms = true; break;
            case "month": month = true; break;
            case "--players": players = int.Parse(args[++i]); break;
            case "--morning": morning = int.Parse(args[++i]); break;
            case "--still": still = true; break;
            case "--table": table = true; break;
            case "--jobs": jobs = int.Parse(args[++i]); break;
            case "--runs": runs = int.Parse(args[++i]); break;
            case "--care": care = float.Parse(args[++i], CultureInfo.InvariantCulture); break;
            case "--gear": gear = int.Parse(args[++i]); break;
            case "--pictures": pictures = args[++i]; break;
            default: numbers.Add(int.Parse(args[i])); break;
        }
}
catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
{
    Console.Error.WriteLine(help);
    return 1;
}
if (!arms && !month && numbers.Count == 0)
{
    Console.WriteLine(help);
    return 0;
}
// When both words are given, month wins over arms; --morning has an effect only together with
// month. Without --gear the hero wears what belongs to the chapter he plays.
if (month && morning is { } day) Console.WriteLine(Month.Morning(day));
else if (month) Month.Report(players);
else if (arms) Arms.Measure(numbers, pictures);
else ChapterReport.Write(numbers, table, chapter => Crew.Play(chapter, runs, gear ?? chapter, care, still, jobs));
return 0;
