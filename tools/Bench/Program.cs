using Brimwold.Bench;

// The bench starts itself as the game.
if (args is [Arrival.Word, var folder]) return Arrival.Play(folder);

// Each measure stands in a file of its own and prints its figure beside its limit, both taken in this run. Names of files choose some: ./bench CrowdedBattle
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

bool over = false;
foreach (var measure in measures.Where(measure => args.Length == 0 || args.Contains(measure.Method.DeclaringType!.Name)))
{
    var figure = measure();
    Console.WriteLine(figure);
    over |= figure.IsOver;
}
return over ? 1 : 0;
