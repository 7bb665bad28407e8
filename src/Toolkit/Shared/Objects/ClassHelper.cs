using System.Reflection;
using System.Xml.Serialization;
using Qev;

namespace Pellack.Framework.Utility.Helper;

/// <summary>Finds classes by their base, and copies objects.</summary>
public static class ClassHelper
{
    static readonly Func<object, object> Clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    /// <summary>All classes in the assembly of the base that can be made, the base itself included, in the order of their definition.</summary>
    public static Type[] GetAllDerivedTypes(Type baseclass) =>
        [.. baseclass.Assembly.GetTypes().Where(t => t.IsClass && !t.IsAbstract && HasImplementedRawGeneric(t, baseclass))];

    /// <summary>Whether a type is, derives from or implements another one; an open generic type stands for all that are made from it.</summary>
    public static bool HasImplementedRawGeneric(Type? type, Type? generic)
    {
        if (type == null || generic == null) return false;
        if (type.GetInterfaces().Any(IsIt)) return true;
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
            if (IsIt(t)) return true;
        return false;

        bool IsIt(Type t) => t == generic || t.IsGenericType && t.GetGenericTypeDefinition() == generic;
    }

    public static IEnumerable<T> CreateAllDerivedClass<T>() => CreateAllDerivedClass<T>(typeof(T));

    /// <summary>Makes one of each while they are walked.</summary>
    public static IEnumerable<T> CreateAllDerivedClass<T>(Type baseclass) => GetAllDerivedTypes(baseclass).Select(t => (T)Activator.CreateInstance(t)!);

    /// <summary>Copies an object with all that it holds, hidden or not. What several of them hold is one in the copy, too.</summary>
    public static T DeepCopy<T>(T t) where T : notnull => (T)Copy(t, new(ReferenceEqualityComparer.Instance))!;

    /// <summary>Empty when it fails.</summary>
    public static string StartSerializer<T>(T obj) => Try(() => Convert.ToBase64String(Bson.ToBson(obj) ?? [])) ?? "";

    /// <summary>Null when it fails.</summary>
    public static T? StartDeserialize<T>(string text) => Try(() => Bson.ToObject<T>(Convert.FromBase64String(text)));

    public static void StartXmlSerializer<T>(T obj, string path) where T : notnull => Try(() =>
    {
        using var file = File.Create(path);
        new XmlSerializer(obj.GetType()).Serialize(file, obj);
        return true;
    });

    /// <param name="copies">Of what was met already.</param>
    static object? Copy(object? original, Dictionary<object, object> copies)
    {
        // These never change, or are no data.
        if (original is null or string or MemberInfo or Delegate || original.GetType().IsPrimitive) return original;
        if (copies.TryGetValue(original, out var known)) return known;
        var copy = copies[original] = Clone(original);
        if (copy is Array { Rank: 1 } list)
        {
            for (int i = 0; i < list.Length; i++) list.SetValue(Copy(list.GetValue(i), copies), i);
            return copy;
        }
        for (var type = copy.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.FieldType.IsPrimitive && !field.FieldType.IsPointer) field.SetValue(copy, Copy(field.GetValue(original), copies));
        return copy;
    }

    static T? Try<T>(Func<T?> action)
    {
        try { return action(); }
        catch (Exception e)
        {
            GlogExtension.Exception(e);
            return default;
        }
    }
}
