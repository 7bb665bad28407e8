namespace Quarn.Tool.Http.Tool;

/// <summary>An address on a server, with its parameters.</summary>
public class RequestPathObjectBase(string server, string path)
{
    readonly PathObject _path = new($"{server}/{path}");

    public virtual string GetRequestUrl() => _path.GetRequestUrl();
    public virtual void AddKeyword(string? key, string? value) => _path.AddKeyword(key, value);
    public virtual void AddListKeyword(string? key, string? value) => _path.AddListKeyword(key, value);

    /// <summary>All that are not empty as one value. A first one that is empty leaves its separator.</summary>
    public virtual void AddArray(string key, string?[]? items, string separator)
    {
        if (items == null) return;
        AddKeyword(key, string.Concat(items.Select((item, place) => string.IsNullOrEmpty(item) ? "" : place == 0 ? item : separator + item)));
    }
}
