/*
 * Runs the measures that the arguments name, or the whole list without arguments, one after
 * another in this process. Each entry goes by the name of its class, which Group reads from the
 * delegate, so one name can choose several measures. The exit code is 1 when a figure is over its
 * limit or a name is unknown, else 0.
 */
using Brimwold.Bench;

// The bench starts itself as the game.
if (args is [Arrival.Word, var folder]) return Arrival.Play(folder);

// Each measure stands in a file of its own and prints its figure beside its limit, both taken in this run.
Func<Figure>[] measures =
[
    Tables.Load, Entities.Measure, Sprites.Measure, CrowdedBattle.MeasureGarbage, CrowdedBattle.MeasureStep, CrowdedBattle.MeasureFrame, CrowdedBattle.MeasureUsualFrame,
    MainScreen.MeasureGarbage, MainScreen.MeasureTime,
    Windows.MeasureOpening, Windows.MeasureList, Equipment.MeasureOpening, Equipment.MeasureList, Equipment.MeasureMerging, Shop.MeasureOpening, Shop.MeasureScrolling,
    LongPlay.MeasureLongest, LongPlay.MeasureLong,
    Requests.Median, Requests.Slow, Requests.Login,
    WholeGame.MeasureFirstStart, WholeGame.MeasureStart, Arrival.Measure, WholeGame.MeasureMemory, WholeGame.MeasureLargeMemory,
    WholeGame.MeasureBattles, WholeGame.MeasureLargeBattles,
];

string[] names = [.. measures.Select(Group).Distinct()];
// Checked before anything is measured; --help is no class name either, so it comes through here
// too.
if (args.Except(names).FirstOrDefault() is { } unknown)
{
    string help = $"./bench measures everything that has a limit; names choose some, as in ./bench CrowdedBattle. There are: {string.Join(", ", names)}.";
    if (unknown == "--help") Console.WriteLine(help);
    else Console.Error.WriteLine($"There is no measure {unknown}. {help}");
    return unknown == "--help" ? 0 : 1;
}
bool over = false;
foreach (var measure in measures.Where(measure => args.Length == 0 || args.Contains(Group(measure))))
{
    var figure = measure();
    Console.WriteLine(figure);
    // One figure over its limit does not end the run: the rest are still measured and printed.
    over |= figure.IsOver;
}
return over ? 1 : 0;

// Works for methods named directly in the list; a lambda there would not give the name of its
// measure's class.
static string Group(Func<Figure> measure) => measure.Method.DeclaringType!.Name;
