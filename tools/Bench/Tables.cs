using System.Diagnostics;
using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>How long the start waits for the tables, from their sources, before any code of theirs has ever run.</summary>
static class Tables
{
    public static Figure Load()
    {
        using var sources = FolderFiles.Find()!;
        long start = Stopwatch.GetTimestamp();
        TableTexts.Open(sources);
        CsvAssistant.Step(null);
        return new("milliseconds to load all tables", Stopwatch.GetElapsedTime(start).TotalMilliseconds, 300);
    }
}
