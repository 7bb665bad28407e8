using System.Collections.Concurrent;
using System.Diagnostics;

namespace Brimwold.Engine;

/// <summary>
/// Brings groups of pictures to the graphics card: drawn, or read from the cache, on worker threads; uploaded in small parts,
/// so that no frame waits; taken off again when others need the room.
/// </summary>
sealed class PictureLoader(IFileSource files) : IDisposable
{
    /// <summary>Bytes on the card: where pictures are small, less holds as many.</summary>
    long Budget => Scale < 1 ? 60_000_000 : 100_000_000;

    static readonly int Workers = Math.Clamp(Environment.ProcessorCount - 1, 1, 8);

    readonly ConcurrentDictionary<string, PictureGroup> _groups = new(StringComparer.OrdinalIgnoreCase);
    readonly List<PictureGroup> _shown = [];
    readonly List<PictureLoad> _asked = [], _running = [];
    readonly TaskScheduler _workers = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Workers).ConcurrentScheduler;
    readonly CancellationTokenSource _end = new();
    byte[] _buffer = [];

    /// <summary>Pixels for each design unit.</summary>
    public float Scale { get; set; } = 1;

    public bool IsBusy => _asked.Count + _running.Count > 0;

    public PictureGroup Group(string name) => _groups.GetOrAdd(name, static (name, loader) => new(name, loader), this);

    public PictureGroup? Find(string name) => _groups.GetValueOrDefault(name);

    public PictureLoad Ask(PictureGroup group)
    {
        if (group.Load is { IsDone: false } load && load.Scale == Scale) return load;
        group.Load = load = new(group, Scale);
        _asked.Add(load);
        return load;
    }

    /// <summary>Once a frame, on the main thread.</summary>
    public void Step(TimeSpan time)
    {
        while (_running.Count < Workers && _asked.Count > 0) Start();
        long start = 0;
        for (int i = 0; i < _running.Count; i++)
        {
            var load = _running[i];
            while (load.Pages?.Find(static page => !page.IsUploaded) is { } page)
            {
                if (start != 0 && Stopwatch.GetElapsedTime(start) > time) return;
                var piece = page.Next(ref _buffer);
                page.Texture.Upload(piece.X, piece.Y, piece.Width, piece.Height, _buffer);
                // The first one waits until the card has finished the picture before: it would leave no time for others.
                if (start == 0) start = Stopwatch.GetTimestamp();
            }
            if (load.Pages == null) continue;
            _running.RemoveAt(i--);
            Finish(load);
        }
    }

    public void Dispose()
    {
        _end.Cancel();
        foreach (var group in _shown) group.Drop();
        foreach (var page in _running.SelectMany(load => load.Pages ?? [])) page.Texture.Dispose();
    }

    void Start()
    {
        // What is on the screen comes before what is prepared.
        var load = _asked.MaxBy(load => load.Group.LastUse)!;
        _asked.Remove(load);
        _running.Add(load);
        Task.Factory.StartNew(() => Run(load), _end.Token, TaskCreationOptions.None, _workers);
    }

    void Finish(PictureLoad load)
    {
        load.IsDone = true;
        if (load.Group.Load == load)
        {
            load.Group.Show(load.Pages!, load.Scale);
            if (!_shown.Contains(load.Group)) _shown.Add(load.Group);
            MakeRoom();
        }
        else foreach (var page in load.Pages!) page.Texture.Dispose();
        load.Pages = [];
    }

    /// <summary>Takes off the card what nobody has drawn for long, and more when there is too much.</summary>
    public void MakeRoom()
    {
        while (_shown.Where(group => !Pictures.IsOnScreen(group.LastUse)).MinBy(group => group.LastUse) is { } oldest && (oldest.IsForgotten || _shown.Sum(group => group.Bytes) > Budget))
        {
            oldest.Drop();
            _shown.Remove(oldest);
        }
    }

    void Run(PictureLoad load)
    {
        var options = new ParallelOptions { TaskScheduler = _workers, CancellationToken = _end.Token };
        try
        {
            var cache = new PictureCache($"{load.Group.Name}@{load.Scale}");
            var drawn = new (Sprite, PicturePixels)[load.Sprites.Length];
            Parallel.For(0, drawn.Length, options, i => drawn[i] = (load.Sprites[i], Draw(load.Sprites[i], load.Scale, cache)));
            cache.Save();
            load.Pages = PicturePage.Lay(drawn, options);
        }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            App.Post(() => Log.Exception(e, load.Group.Name));
            load.Pages = [];
        }
    }

    PicturePixels Draw(Sprite sprite, float scale, PictureCache cache)
    {
        if (sprite.Photo is { } photo) return photo;
        // Icons are also shown larger than they were drawn.
        if (sprite.Slice == null && !PictureGroup.IsLarge(sprite.Size)) scale = Math.Max(scale, 1);
        int width = Math.Max((int)MathF.Round(sprite.Size.X * scale), 1), height = Math.Max((int)MathF.Round(sprite.Size.Y * scale), 1);
        PicturePixels Draw(string file, Stream content)
        {
            using var picture = new SvgPicture(file, content);
            return PicturePixels.Draw(width, height, trim: sprite.Slice == null, canvas => picture.Draw(canvas, width, height));
        }
        if (sprite.File is { } file)
        {
            // Edited a moment ago, and not told yet: its new pixels must not be kept under the old hash.
            if (files.Stamp(file.Path) != file.Stamp) sprite.File = file = PictureIndex.Read(files, file.Path);
            try
            {
                return cache.Get($"{file.Hash}@{scale}", () =>
                {
                    using var content = files.Open(file.Path) ?? throw new ContentException(new(file.Path, 0, 0, "the file is gone"));
                    return Draw(file.Path, content);
                });
            }
            catch (ContentException e)
            {
                sprite.File = null;
                App.Post(() => Log.Error(e.Message));
            }
        }
        return Draw("", new MemoryStream(SvgPicture.Placeholder.ToArray()));
    }
}
