namespace Brimwold.Engine;

/// <summary>
/// The pixels behind the <see cref="Sprite"/>s. They come by groups when one of a group is drawn; who wants them to be there from the
/// first moment prepares them.
/// </summary>
public static class Pictures
{
    /// <summary>Updates between two looks at what nobody draws any more.</summary>
    const int LookAround = 60;

    /// <summary>Updates after which memory that drawing has left goes back to the system.</summary>
    const int CleanUp = 1800;

    static readonly TimeSpan UploadTime = TimeSpan.FromMilliseconds(2);

    /// <summary>Pixels for a design unit.</summary>
    static readonly float[] Scales = [.5f, .75f, 1, 1.5f, 2];

    static PictureLoader? _loader;

    /// <summary>The updates in which the last two pictures of the screen were drawn. Until there are two, nothing stays for them.</summary>
    static int _shown = int.MaxValue, _shownBefore = int.MaxValue;

    /// <summary>
    /// Loads ahead of need. A name is an atlas ("ui"), a series ("fx/Hit") or a single picture, which brings its group:
    /// large pictures ("backgrounds/Page_Shop") belong to no atlas.
    /// </summary>
    public static Preload Preload(params string[] names)
    {
        var loads = new List<PictureLoad>();
        if (_loader == null) return new(loads);
        foreach (var name in names)
            if ((Sprites.Get(name)?.Group ?? _loader.Find(name)) is { } group) loads.Add(group.Prepare());
            else Log.Warning($"There are no pictures called {name} to load");
        return new(loads);
    }

    /// <summary>Something that is drawn now, or was prepared, is still missing: a moment to keep the screen covered.</summary>
    public static bool IsLoading => _loader is { IsBusy: true } || FigurePictures.IsLoading;

    /// <summary>Waits until nothing is missing. A scripted run does it before each step, as with <see cref="HttpHosts.FinishAnswers"/>.</summary>
    public static void FinishLoading()
    {
        Finish();
        FigurePictures.FinishLoading();
    }

    /// <summary>
    /// Pixels of the screen for one design unit. Pictures are drawn at the next of a few sizes, and not anew for every size of the window.
    /// </summary>
    internal static void Fit(float pixelsPerUnit)
    {
        if (_loader == null) return;
        int step = 0;
        while (step < Scales.Length - 1 && pixelsPerUnit > Scales[step] + .05f) step++;
        _loader.Scale = Scales[step];
    }

    /// <summary>Draws until no picture was missing: for pictures of the game that must be whole.</summary>
    internal static void Complete(Action draw)
    {
        draw();
        while (Finish() | FigurePictures.Finish()) draw();
    }

    /// <summary>False when nothing was missing.</summary>
    static bool Finish()
    {
        if (_loader is not { IsBusy: true }) return false;
        while (_loader.IsBusy)
        {
            _loader.Step(TimeSpan.MaxValue);
            Thread.Sleep(1);
        }
        return true;
    }

    /// <summary>For pictures that belong to no atlas. It lives as long as they do.</summary>
    internal static PictureGroup? NewGroup() => _loader == null ? null : new("photo", _loader);

    /// <summary>The screen is drawn anew.</summary>
    internal static void Show()
    {
        if (_shown != Time.Frame) (_shownBefore, _shown) = (_shown, Time.Frame);
    }

    /// <param name="lastUse">The update in which something was last drawn.</param>
    internal static bool IsOnScreen(int lastUse) => lastUse >= Math.Min(_shownBefore, Time.Frame);

    internal static void Step()
    {
        _loader?.Step(UploadTime);
        if (Time.Frame % LookAround != 0) return;
        _loader?.MakeRoom();
        FigurePictures.MakeRoom();
        if (Time.Frame % CleanUp == 0) PictureMemory.ReturnSmallPieces();
    }

    internal static void Open(IFileSource files)
    {
        if (!App.Headless)
        {
            PictureMemory.ReturnLargePieces();
            _loader = new(files);
        }
        _shown = _shownBefore = int.MaxValue;
        Sprites.Open(files, _loader);
    }

    internal static void Close()
    {
        Sprites.Close();
        _loader?.Dispose();
        _loader = null;
    }

    internal static void Refresh(IFileSource files, string path) => Sprites.Refresh(files, _loader, path);
}
