namespace Brimwold.Engine;

/// <summary>
/// A window or a part of one, as its file tells: <c>Assets.Load&lt;Template&gt;("UI/Window/PopCommon")?.Create(parent)</c>.
/// docs/windows.md has the grammar.
/// </summary>
public sealed class Template : IAsset<Template>
{
    /// <summary>The colour of what is missing.</summary>
    internal static readonly Color Wrong = new(1, 0, 1);

    readonly string _path;
    TemplateElement? _tree;
    Node? _model;
    int _edition;

    Template(string path)
    {
        _path = path;
        Renew();
    }

    static Template? IAsset<Template>.Read(string path)
    {
        var template = new Template(path);
        return template._tree == null ? null : template;
    }

    /// <summary>A new copy; its components wake inside this call.</summary>
    public Node Create(Node? parent = null, Samples samples = Samples.None)
    {
        if (_edition != Templates.Edition) Renew();
        var model = samples == Samples.None ? _model ??= Build(samples) : Build(samples);
        return model.Copy(parent);
    }

    void Renew()
    {
        _edition = Templates.Edition;
        _model = null;
        _tree = new TemplateResolver(Templates.Styles, Tell).Resolve(_path);
        if (_tree != null) return;
        // A file that cannot be read has its line in the log already.
        using var stream = Assets.Files?.Open(_path + ".xml");
        if (stream != null) _tree = new TemplateElement("Node", _path + ".xml", 0, 0).Placeholder();
    }

    Node Build(Samples samples) => new TemplateBuilder(samples, Tell).Build(_tree!);

    static void Tell(Problem problem) => Log.Error(problem.ToString());
}
