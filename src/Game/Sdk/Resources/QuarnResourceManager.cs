namespace Brimwold;

/// <summary>Makes the windows of the platform's services from their templates.</summary>
public sealed class QuarnResourceManager : MonoGlobalSingleton<QuarnResourceManager>
{
    readonly QuarnCachePool<Template> _templates = new();

    /// <summary>Null when there is no such template, or its root is something else.</summary>
    public T? GetTemplateInstance<T>(string path) where T : QuarnScriptObject
    {
        var template = _templates.Get(path) ?? Assets.Load<Template>(path);
        _templates.Update(path, template);
        var node = template?.Create();
        if (node?.Get<T>() is { } instance)
        {
            instance.path = path;
            return instance;
        }
        node?.DestroyNow();
        SdkRelayLog.LogError("there is no window in " + path);
        return null;
    }
}
