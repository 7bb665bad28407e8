namespace Brimwold;

/// <summary>Finds the class of a message by its id, and the id by its class.</summary>
public static class PackageFactory
{
    static readonly Dictionary<ushort, Type> Classes = typeof(PackageFactory).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IMessageExtention)))
        .ToDictionary(type => Convert.ToUInt16((typeof(PackageID).GetField(type.Name) ?? throw new InvalidOperationException($"{type.Name} has no number in PackageID")).GetRawConstantValue()));

    static readonly Dictionary<Type, ushort> Ids = Classes.ToDictionary(pair => pair.Value, pair => pair.Key);

    static readonly Dictionary<ushort, IMessageExtention> packageCacheDic = [];

    /// <summary>A new, empty message; null for an unknown id.</summary>
    public static IMessageExtention? CreateMessage(ushort id) =>
        Classes.TryGetValue(id, out var type) ? (IMessageExtention)Activator.CreateInstance(type)! : null;

    /// <summary>A new answer of the class that belongs to a request.</summary>
    public static IAnswer CreateAnswer(IMessageExtention request)
    {
        int id = request.GetMessageId();
        return (IAnswer)CreateMessage((ushort)(id == PackageID.ItemUseRequest ? PackageID.ItemUseResponse : id + 1))!;
    }

    /// <summary>The answer to a request that came to nothing.</summary>
    public static IAnswer CreateErrorMessage(IMessageExtention request, int code)
    {
        var answer = CreateAnswer(request);
        answer.Code = code;
        return answer;
    }

    /// <summary>Always the same message for an id.</summary>
    public static IMessageExtention? GetCacheMessage(ushort id)
    {
        if (!packageCacheDic.TryGetValue(id, out var message) && (message = CreateMessage(id)) != null) packageCacheDic[id] = message;
        return message;
    }

    internal static ushort GetId(Type type) => Ids[type];
}
