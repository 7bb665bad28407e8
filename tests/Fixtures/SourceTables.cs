using System.Collections.Concurrent;
using Pellack.Framework.Utility.Readers;

namespace Brimwold.Game.Tests;

/// <summary>The game's own tables. Their sources do not change while tests run: each is put together once, not for each test.</summary>
static class SourceTables
{
    static readonly TableTexts Sources = new(FolderFiles.Find()!);
    static readonly ConcurrentDictionary<string, string?> Texts = [];

    /// <summary>To be called when the modules are awake.</summary>
    public static void Open() => CsvReader.Packaged = static path => Texts.GetOrAdd(path, Sources.Read);
}
