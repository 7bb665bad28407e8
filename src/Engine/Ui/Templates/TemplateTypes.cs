using System.Reflection;

namespace Brimwold.Engine;

/// <summary>
/// The classes that templates name, for the whole run of the program: those of the engine, and of the assemblies that are added.
/// </summary>
public static class TemplateTypes
{
    static readonly Dictionary<string, Type> Classes = [];
    static readonly Dictionary<Type, Type> Stands = [];

    static TemplateTypes() => Add(typeof(TemplateTypes).Assembly);

    /// <summary>Makes all components of an assembly known, by their names and, where two share one, by their full names.</summary>
    public static void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (type is { IsAbstract: false, IsGenericType: false } && type.IsSubclassOf(typeof(Component)))
                Classes[type.Name] = Classes[type.FullName!] = type;
    }

    /// <summary>From now on templates get the derived class wherever an element asks for the engine's own: <c>Use&lt;Button, ButtonCtrl&gt;()</c>.</summary>
    public static void Use<TEngine, TOwn>() where TEngine : Component where TOwn : TEngine, new() => Stands[typeof(TEngine)] = typeof(TOwn);

    /// <summary>Null while nobody has written it.</summary>
    internal static Type? Find(string name) => Classes.GetValueOrDefault(name);

    internal static Type StandIn(Type type) => Stands.GetValueOrDefault(type, type);
}
