using System.Reflection;

namespace Brimwold.Server;

/// <summary>Who answers which message: every static method of this program that takes a <see cref="Visit"/> and a request, and returns an answer.</summary>
static class Handlers
{
    static readonly Dictionary<Type, MethodInfo> ByRequest = typeof(Handlers).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
        .Where(method => method.ReturnType.IsAssignableTo(typeof(IAnswer))
            && method.GetParameters() is [var visit, var request] && visit.ParameterType == typeof(Visit) && request.ParameterType.IsAssignableTo(typeof(IRequest)))
        .ToDictionary(method => method.GetParameters()[1].ParameterType);

    /// <summary>Requests without a handler are answered, and change nothing.</summary>
    public static IAnswer Answer(Visit visit, IRequest request) => ByRequest.TryGetValue(request.GetType(), out var method)
        ? (IAnswer)method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [visit, request], null)!
        : PackageFactory.CreateAnswer(request);
}
