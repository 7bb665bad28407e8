using System.Reflection;
using Proto.Develop;
using Proto.Item;
using Proto.Shop;
using Proto.SuperEquip;
using Proto.Task;
using Proto.User;

namespace Brimwold.Server;

/// <summary>Who answers which message: every public static method of this program that takes a <see cref="Visit"/> and a request, and returns an answer.</summary>
static class Handlers
{
    /// <summary>The game never sends these. They are answered, and change nothing.</summary>
    static readonly Type[] Idle =
    [
        typeof(UserHeartbeatRequest), typeof(ItemUseRequest), typeof(TaskGetInfoRequest), typeof(TaskRewardRequest), typeof(TaskActiveRewardRequest),
        typeof(DevelopToolsRequest), typeof(ShopGetMonthCardInfoRequest), typeof(ShopGetMonthCardRewardRequest), typeof(SuperEquipGetInfoRequest),
    ];

    static readonly Dictionary<Type, MethodInfo> ByRequest = typeof(Handlers).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
        .Where(method => method.ReturnType.IsAssignableTo(typeof(IAnswer))
            && method.GetParameters() is [var visit, { ParameterType.IsClass: true } request] && visit.ParameterType == typeof(Visit) && request.ParameterType.IsAssignableTo(typeof(IRequest)))
        .ToDictionary(method => method.GetParameters()[1].ParameterType);

    /// <exception cref="InvalidOperationException">A request has no handler, perhaps because its method is private or takes something else.</exception>
    public static void Check()
    {
        var requests = typeof(IRequest).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IRequest)));
        if (requests.Except(Idle).FirstOrDefault(type => !ByRequest.ContainsKey(type)) is { } forgotten) throw new InvalidOperationException($"nobody answers {forgotten.Name}");
    }

    public static IAnswer Answer(Visit visit, IRequest request) => ByRequest.TryGetValue(request.GetType(), out var method)
        ? (IAnswer)method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [visit, request], null)!
        : PackageFactory.CreateAnswer(request);
}
