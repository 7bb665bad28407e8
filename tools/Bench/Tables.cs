using Brimwold.Engine;

namespace Brimwold.Bench;

/// <summary>How long the start waits for the tables, from their sources, before any code of theirs has ever run.</summary>
static class Tables
{
    public static Figure Load()
    {
        using var sources = FolderFiles.Find()!;
        return new("milliseconds to load all tables", Timing.Milliseconds(() =>
        {
            TableTexts.Open(sources);
            CsvAssistant.Step(null);
        }), 300);
    }
}
