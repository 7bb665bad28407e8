using System.Security.Cryptography;
using System.Text;

namespace Brimwold.Engine;

/// <summary>
/// The pieces of one figure in one skin, drawn on worker threads at one size. All figures share the pages of an atlas.
/// </summary>
sealed class FigurePictures
{
    /// <summary>No figure is drawn with more pixels than this in its box.</summary>
    const float MostPixels = 4_000_000;

    /// <summary>Pixels that go to the card in one frame; the next figures wait.</summary>
    const int FramePixels = 1_500_000;

    /// <summary>Pixels of a picture for each on the screen: parts stand between pixels and turned, which would blur them otherwise.</summary>
    const float Density = 1.3f;

    /// <summary>Updates after which a figure that nobody draws leaves the card.</summary>
    const int Patience = 1800;

    /// <summary>Pixels on the card, in pictures of the whole screen, beyond which nothing stays that is not shown.</summary>
    const int MostScreens = 6;

    static readonly Dictionary<(IDrawnFigure, string?, float), FigurePictures> All = [];
    /// <summary>It never starts afresh by itself: whoever is in sight would be missing for a frame.</summary>
    static readonly DynamicAtlas Atlas = new(maxPages: int.MaxValue);
    static int _frame, _sent;

    readonly (IDrawnFigure Figure, string? Skin, float Scale) _key;
    readonly Task<FigurePart?[]> _drawn;
    readonly int _firstUse = Time.Frame;
    int _lastUse = Time.Frame;
    bool _isOnCard, _wasOnCard;

    FigurePictures((IDrawnFigure, string?, float) key)
    {
        _key = key;
        _drawn = Task.Run(Draw);
    }

    /// <summary>Null where nothing is drawn.</summary>
    public FigurePart?[] Parts => _drawn.Result;

    bool IsInSight => Pictures.IsOnScreen(_lastUse);
    long CardPixels => _drawn.IsCompleted ? Parts.Sum(static part => part?.CardPixels ?? 0) : 0;

    /// <summary>
    /// The pictures for a figure shown with so many pixels for each of its units. They are made in steps, not anew for every size;
    /// while they are drawn, those of another size are shown. Null while there is nothing to show.
    /// </summary>
    /// <param name="last">What was found the last time.</param>
    public static FigurePictures? Find(ref FigurePictures? last, IDrawnFigure figure, string? skin, float pixels)
    {
        bool usable = last?._key.Figure == figure && last._key.Skin == skin;
        if (!usable || !last!.Suits(pixels))
        {
            var next = Get(figure, skin, pixels);
            if (!usable || next.IsReady()) last = next;
        }
        return last!.IsReady() ? last : FindOther(figure, skin);
    }

    /// <summary>Of any size.</summary>
    static FigurePictures? FindOther(IDrawnFigure figure, string? skin) =>
        All.Values.FirstOrDefault(pictures => pictures._wasOnCard && pictures._key.Figure == figure && pictures._key.Skin == skin && pictures.IsReady());

    /// <summary>Whether all parts are on the card now. Asking keeps them there.</summary>
    bool IsReady()
    {
        _lastUse = Time.Frame;
        if (_isOnCard) return true;
        if (_frame != Time.Frame) (_frame, _sent) = (Time.Frame, 0);
        // Never in the same frame, however quick: by chance it would lie elsewhere in the atlas, which changes the last bit of its colours.
        // Whoever was there before is not missing for a frame, however much comes back with him.
        return _firstUse < Time.Frame && _drawn.IsCompleted && Send(_wasOnCard ? int.MaxValue : FramePixels);
    }

    /// <summary>Some are being drawn.</summary>
    public static bool IsLoading => All.Values.Any(static pictures => !pictures._drawn.IsCompleted);

    public static void FinishLoading() => Task.WaitAll(All.Values.Select(static pictures => pictures._drawn));

    /// <summary>Waits for all figures of this frame and brings them to the card. False when nothing was missing.</summary>
    public static bool Finish()
    {
        bool missing = false;
        foreach (var pictures in All.Values)
        {
            if (pictures._lastUse != Time.Frame || pictures._isOnCard) continue;
            missing = true;
            pictures._drawn.Wait();
            pictures.Send(int.MaxValue);
        }
        return missing;
    }

    public static void Clear()
    {
        foreach (var pictures in All.Values) pictures.Leave();
        All.Clear();
        Atlas.Clear();
    }

    /// <param name="most">Pixels of this frame after which the other parts wait.</param>
    bool Send(int most)
    {
        foreach (var part in Parts)
        {
            if (_sent > most) return false;
            _sent += part?.Send(Atlas) ?? 0;
        }
        return _isOnCard = _wasOnCard = true;
    }

    /// <summary>One that pulses keeps its pictures.</summary>
    bool Suits(float pixels) => _key.Scale >= pixels * Density && _key.Scale < pixels * Density * 2;

    static FigurePictures Get(IDrawnFigure figure, string? skin, float pixels)
    {
        float most = MathF.Sqrt(MostPixels / (figure.Box.Width * figure.Box.Height));
        var key = (figure, skin, Math.Min(Step(pixels * Density), most));
        if (All.TryGetValue(key, out var pictures)) return pictures;
        // Not only once a second: a window may bring many large ones at once.
        MakeRoom();
        return All[key] = new(key);
    }

    /// <summary>The next step up of those that are half an octave apart.</summary>
    static float Step(float pixels) => MathF.Pow(2, MathF.Ceiling(2 * MathF.Log2(Math.Max(pixels, .1f))) / 2);

    /// <summary>
    /// Takes off the card whom nobody has drawn for long, and when there is too much on it, others who are not in sight. What was drawn of
    /// them is kept, for packed it is small: they are back in the frame that shows them again.
    /// </summary>
    public static void MakeRoom()
    {
        if (All.Count == 0) return;
        foreach (var pictures in All.Values)
            if (!pictures.IsInSight && pictures._lastUse <= Time.Frame - Patience) pictures.Leave();
        long pixels = All.Values.Sum(static pictures => pictures.CardPixels);
        foreach (var pictures in All.Values.Where(static pictures => !pictures.IsInSight).OrderBy(static pictures => pictures._lastUse))
        {
            if (pixels <= MostScreens * Screen.PixelWidth * Screen.PixelHeight) break;
            pixels -= pictures.CardPixels;
            pictures.Leave();
        }
        // One page at a time.
        if (Atlas.TakeWornPage() is { } worn) GiveBack(worn);
    }

    /// <summary>Whoever is in sight moves to another page.</summary>
    static void GiveBack(Texture page)
    {
        foreach (var pictures in All.Values)
        {
            pictures.Leave(page);
            if (pictures is { _wasOnCard: true, IsInSight: true }) pictures.Send(int.MaxValue);
        }
        // What was drawn from it has to reach the target first.
        Graphics.Painter?.Flush();
        page.Dispose();
    }

    /// <param name="page">Null leaves the card altogether.</param>
    void Leave(Texture? page = null)
    {
        if (!_drawn.IsCompleted) return;
        foreach (var part in Parts)
        {
            if (part == null || page != null && part.Region.Texture != page) continue;
            part.Leave(Atlas);
            _isOnCard = false;
        }
    }

    FigurePart?[] Draw()
    {
        var (figure, skin, scale) = _key;
        var parts = new FigurePart?[figure.Pieces];
        if (skin != null && !figure.Skeleton.Skins.Contains(skin)) App.Post(() => Log.Error($"{figure.Path}.svg has no skin \"{skin}\""));
        try
        {
            var source = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(figure.ReadSource())));
            var cache = new PictureCache($"{figure.Path} {figure.GetType().Name} {skin}@{scale}");
            var drawing = new Lazy<FigureDrawing>(() => new(figure.Skeleton, skin));
            Parallel.For(0, parts.Length, i =>
            {
                var area = figure.AreaOf(i);
                var pixels = cache.Get($"{source} {i}", () => FigurePart.Draw(area, scale, canvas => figure.Draw(drawing.Value, i, canvas)));
                if (!pixels.Box.IsEmpty) parts[i] = new(pixels, area, scale);
            });
            if (drawing.IsValueCreated) drawing.Value.Dispose();
            cache.Save();
        }
        catch (Exception e) { App.Post(() => Log.Exception((e as AggregateException)?.InnerException ?? e, figure.Path)); }
        return parts;
    }
}
