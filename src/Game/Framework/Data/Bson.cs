namespace Qev;

/// <summary>
/// The binary form of saved records. An object is kept by the names of its members: all public fields, and all public properties that
/// can be read and set, the setter may be private. No type names are kept: a value is rebuilt as the type that its place declares.
/// </summary>
/// <remarks>
/// Every value is a tag and its content, lowest byte first. Lists, dictionaries and objects begin with their length in bytes and hold
/// whole values; dictionaries and objects put a name before each. What is null is left out. The form is not the BSON of databases.
/// Records change on the main thread, and only there are they written and read.
/// </remarks>
public static partial class Bson
{
    const byte EnumTag = 15, ArrayTag = 17, ObjectTag = 27;

    /// <summary>Null for null.</summary>
    public static byte[]? ToBson(object? obj)
    {
        if (obj == null) return null;
        using var writer = new Writer();
        writer.Encode(obj);
        return writer.Bytes;
    }

    /// <summary>Null for no bytes. Members that the bytes do not name keep what the constructor gave them.</summary>
    /// <exception cref="Exception">The bytes end early, or do not fit the type.</exception>
    public static T? ToObject<T>(byte[]? bytes)
    {
        if (bytes is null or []) return default;
        using var reader = new Reader(bytes);
        return (T?)reader.Decode(typeof(T));
    }
}
