using System.Numerics;
using Pellack.Framework.Utility.Readers;

namespace Brimwold;

/// <summary>Hands out the tables of the game: <c>CsvAssistant.GetItemCsv()</c> and the like.</summary>
public static partial class CsvAssistant
{
    /// <summary>Before this, all tables are empty.</summary>
    public static bool IsLoaded { get; private set; }

    /// <summary>Loads all tables, then calls back. What cannot be read of them is left out, and told.</summary>
    public static void Step(Action? callback)
    {
        LoadAll();
        if (CsvReader.Source.HasRefused)
        {
            DownloadedTables.SetAside();
            LoadAll();
        }
        IsLoaded = true;
        callback?.Invoke();
    }

    static void LoadAll() => Parallel.ForEach(CsvFunctions.Renew(), static table => table.InitCsv(null));

    /// <summary>The end of a run: all tables are empty again.</summary>
    public static void Clear()
    {
        IsLoaded = false;
        CsvFunctions.Renew();
    }

    /// <summary>A table with what was written by hand to extend it.</summary>
    public static T? AsPlus<T>(BasicCsv? table) where T : BasicCsv => (T?)table;

    /// <summary>Where an effect sits on a body, and how large it is there.</summary>
    public static void GetFxOffsetPosAndScale(EntityRow row, out Vector3 localPosition, out Vector3 localScale)
    {
        (localPosition, localScale) = row.FxOffset is [var x, var z, var scale, ..] ? (new(x, 0, z), new(scale)) : (Vector3.Zero, Vector3.One);
    }

    /// <summary>For the log.</summary>
    public static string Debug<T>(T[]? values) => string.Concat((values ?? []).Select(value => $"{value},"));
}
