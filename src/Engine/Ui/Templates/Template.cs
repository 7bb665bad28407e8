namespace Brimwold.Engine;

/// <summary>
/// A window or a part of one, as its file tells: <c>Assets.Load&lt;Template&gt;("UI/Window/PopCommon")?.Create(parent)</c>.
/// docs/windows.md has the grammar.
/// </summary>
public sealed class Template : IAsset<Template>
{
    readonly string _path;
    TemplateElement _tree;
    Node? _model;
    int _edition;

    Template(string path)
    {
        _path = path;
        _tree = Resolve();
    }

    static Template? IAsset<Template>.Read(string path)
    {
        using var file = Assets.Files?.Open(path + ".xml");
        return file == null ? null : new(path);
    }

    /// <summary>A new copy; its components wake inside this call.</summary>
    public Node Create(Node? parent = null, Samples samples = Samples.None)
    {
        if (samples != Samples.None)
        {
            Renew();
            return Build(samples).Release(parent);
        }
        Prepare();
        return _model!.Copy(parent);
    }

    /// <summary>Does ahead what the first copy would take longer for.</summary>
    public void Prepare()
    {
        Renew();
        _model ??= Build(Samples.None);
    }

    void Renew()
    {
        if (_edition != Templates.Edition) (_tree, _model) = (Resolve(), null);
    }

    TemplateElement Resolve()
    {
        _edition = Templates.Edition;
        // Why a file cannot be read stands in the log already.
        return new TemplateResolver(Templates.Styles, Templates.Tell).Resolve(_path) ?? new TemplateElement("Node", _path + ".xml", 0, 0).Placeholder();
    }

    Node Build(Samples samples) => new TemplateBuilder(samples, Templates.Tell).Build(_tree);
}
