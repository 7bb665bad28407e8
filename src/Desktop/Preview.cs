using System.Numerics;
using Brimwold.Engine;

namespace Brimwold.Desktop;

/// <summary>A template alone on the screen, filled with its samples. It is built anew when one of its files changes.</summary>
sealed class Preview : Component
{
    /// <summary>Behind parts of windows, and whatever else has no place of its own.</summary>
    public static readonly Color Ground = Color.Parse("#2B3362");

    string _path = "";

    /// <summary>What the template made.</summary>
    public Box Content { get; private set; } = null!;

    /// <summary>The path of a template, by that path or by the bare name of its file.</summary>
    /// <exception cref="ArgumentException">There is none.</exception>
    public static string Find(IFileSource content, string name)
    {
        foreach (var file in content.List("ui"))
            if (("/UI/" + file[3..]).EndsWith($"/{name}.xml", StringComparison.Ordinal)) return "UI/" + file[3..^4];
        throw new ArgumentException($"There is no window or widget {name}.");
    }

    public static Preview Open(string path)
    {
        var preview = new Preview { _path = path };
        UIResourceCreator.CreateUINode("Preview").Node.Add(preview);
        preview.Build();
        return preview;
    }

    protected override void OnEnable() => Templates.Edited += Build;
    protected override void OnDisable() => Templates.Edited -= Build;

    void Build()
    {
        foreach (var old in Node.Children.ToArray()) old.DestroyNow();
        if (Assets.Load<Template>(_path) is not { } template) return;
        var ground = new Node("Ground", Node);
        ground.Add<Box>();
        if (PopsUp(Path.GetFileName(_path))) Assets.Load<Template>("UI/Common/pop_mask")?.Create(Node);
        Content = template.Create(Node, Samples.Full).Box!;
        Content.Node.Name = Path.GetFileName(_path);
        Content.RebuildNow();
        // Windows lie over a page of the game, parts of them on a quiet colour.
        bool isWindow = Content.Size == new Vector2(Screen.Width, Screen.Height);
        ground.Add(new Image { Sprite = isWindow ? Sprites.Get("backgrounds/Page_Battle") : null, Color = isWindow ? Color.White : Ground });
    }

    /// <summary>The game puts a dark sheet behind such windows.</summary>
    static bool PopsUp(string window) =>
        Assets.Files!.ReadText("tables/PanelUI.csv") is { } table && Csv.Parse(table).Rows.Any(row => row["Name"] == window && row["PopAnimation"] == "1");
}
