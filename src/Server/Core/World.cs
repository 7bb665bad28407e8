using Pellack.Framework.Utility.Readers;

namespace Brimwold.Server;

/// <summary>What all visits share: tables, time and luck.</summary>
sealed class World(ServerOptions options, Switches switches)
{
    /// <summary>Those of the game since the last login.</summary>
    public TableSet Tables { get; private set; } = new(TableSource.Packaged);

    /// <summary>What new accounts have besides the usual.</summary>
    public Player NewPlayer { get; } = Player.Parser.ParseJson(options.NewPlayer ?? "{}");
    public bool KnowsGuide => options.ReadyToken != null;
    public bool IsDebug => options.IsDebug;
    public Random Random { get; } = new(options.Seed);
    public Calendar Calendar => _calendar ??= new(options.Time.LocalTimeZone, Constant("DayStartHour").TypeInt);
    public ulong Now => (ulong)(options.Time.GetUtcNow().ToUnixTimeSeconds() + switches.ClockShift);
    public Action<string> Log => options.Log;
    public Action<string> ShowCode => options.ShowCode;

    Calendar? _calendar;

    /// <summary>The game may have got newer tables while it started.</summary>
    public void FollowGame()
    {
        if (Tables.Source != CsvReader.Source) Tables = new(CsvReader.Source);
    }

    /// <summary>A number of the server's own.</summary>
    public ConstantRow Constant(string name) => Tables.Get<ConstantCsv>().GetRowByKey(name) ?? throw new KeyNotFoundException($"table Constant has no row {name}");
}
