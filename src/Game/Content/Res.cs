namespace Brimwold;

/// <summary>Makes objects of what came with the game.</summary>
public static class Res
{
    const string Sheets = "Game/Sheet/";

    public static T? Load<T>(string path) where T : class, IAsset<T> => Assets.Load<T>(path.Trim());

    /// <summary>
    /// A new object from whatever lies there: a template, a figure, a frame sheet, an effect or a picture. Null when there is nothing.
    /// </summary>
    public static Node? Get(string path, Node? parent = null)
    {
        path = path.Trim();
        if (Load<Template>(path) is { } template) return template.Create(parent);
        if (GetView(path) is not { } view) return null;
        var node = new Node(path[(path.LastIndexOf('/') + 1)..], parent);
        node.Add(view);
        return node;
    }

    static Component? GetView(string path) =>
        // Made from the same files as a figure.
        path.StartsWith(Sheets, StringComparison.Ordinal) ? Load<FrameSheet>(path) is { } sheet ? new SheetFigure { Sheet = sheet } : null :
        Load<EffectSeries>(path) is { } series ? new Effect { Series = series.Name } :
        Load<Sprite>(path) is { } sprite ? new SpriteView { Sprite = sprite } :
        Load<Skeleton>(path) is { } figure ? new Rig { Figure = figure.Name } : null;
}
