/*
 * Holds the codecs for values that have no length in the bytes: each pairs a tag with a way to
 * write and a way to read. Encoding looks a codec up by the runtime type of the value, decoding by
 * the tag byte. Both tables come from one list, and Learn adds to them, so a type has to be
 * learned before its values are written or read.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Qev;

public static partial class Bson
{
    /// <summary>Makes a type of plain bytes known, by a number that stands for it in the files.</summary>
    internal static void Learn<T>(byte tag, string name) where T : unmanaged => Plain.Learn<T>(tag, name);

    /// <summary>A kind of value that has no parts.</summary>
    sealed record Plain(byte Tag, string Name, Type Type, Action<BinaryWriter, object> Write, Func<BinaryReader, object> Read)
    {
        /// <summary>
        /// Static fields are set in the order in which they stand, so this list must come before
        /// the two tables made from it, and a tag or type listed twice would throw there. The tags
        /// are part of the saved bytes: changing one makes them read as another kind. 15, 17 and 27
        /// are taken by enums, lists and objects.
        /// </summary>
        static readonly Plain[] All =
        [
            Of(1, "bool", (w, v) => w.Write(v), r => r.ReadBoolean()),
            Of(2, "sbyte", (w, v) => w.Write(v), r => r.ReadSByte()),
            Of(3, "byte", (w, v) => w.Write(v), r => r.ReadByte()),
            Of(4, "char", (w, v) => w.Write(v), r => r.ReadChar()),
            Of(5, "short", (w, v) => w.Write(v), r => r.ReadInt16()),
            Of(6, "ushort", (w, v) => w.Write(v), r => r.ReadUInt16()),
            Of(7, "int", (w, v) => w.Write(v), r => r.ReadInt32()),
            Of(8, "uint", (w, v) => w.Write(v), r => r.ReadUInt32()),
            Of(9, "long", (w, v) => w.Write(v), r => r.ReadInt64()),
            Of(10, "ulong", (w, v) => w.Write(v), r => r.ReadUInt64()),
            Of(11, "decimal", (w, v) => w.Write(v), r => r.ReadDecimal()),
            Of(12, "float", (w, v) => w.Write(v), r => r.ReadSingle()),
            Of(13, "double", (w, v) => w.Write(v), r => r.ReadDouble()),
            Of(14, "DateTime", (w, v) => w.Write(ToSeconds(v) * 1000), r => DateTime.UnixEpoch.AddMilliseconds(r.ReadInt64())),
            Of(16, "string", (w, v) => w.Write(v), r => r.ReadString()),
            OfBytes<Vector2>(18, "vector2"),
            OfBytes<Vector3>(19, "vector3"),
            OfBytes<Vector4>(20, "vector4"),
            OfBytes<Color>(21, "color"),
            OfBytes<Quaternion>(23, "quaternion"),
            OfBytes<Rect>(25, "rect"),
            OfBytes<Matrix4x4>(26, "matrix4x4"),
        ];

        public static readonly Dictionary<Type, Plain> ByType = All.ToDictionary(p => p.Type);
        public static readonly Dictionary<byte, Plain> ByTag = All.ToDictionary(p => p.Tag);

        /// <summary>One more kind, by its bytes in memory.</summary>
        public static void Learn<T>(byte tag, string name) where T : unmanaged => ByType[typeof(T)] = ByTag[tag] = OfBytes<T>(tag, name);

        static Plain Of<T>(byte tag, string name, Action<BinaryWriter, T> write, Func<BinaryReader, T> read) where T : notnull =>
            new(tag, name, typeof(T), (w, v) => write(w, (T)v), r => read(r));

        /// <summary>As they lie in memory.</summary>
        static Plain OfBytes<T>(byte tag, string name) where T : unmanaged => Of(tag, name, (w, v) => w.Write(Bytes(ref v)), r =>
        {
            // The span covers this local itself, so filling it fills the value. Too few bytes
            // throw an EndOfStreamException.
            T value = default;
            r.BaseStream.ReadExactly(Bytes(ref value));
            return value;
        });

        static Span<byte> Bytes<T>(ref T value) where T : unmanaged => MemoryMarshal.AsBytes(new Span<T>(ref value));

        static long ToSeconds(DateTime time)
        {
            // Subtracting ignores the kind of a DateTime, so a local time needs the epoch in local
            // time too.
            var epoch = time.Kind == DateTimeKind.Local ? DateTime.UnixEpoch.ToLocalTime() : DateTime.UnixEpoch;
            // The cast drops fractions: 1.9 seconds after the epoch gives 1, which is stored as
            // 1000 milliseconds.
            return (long)(time - epoch).TotalSeconds;
        }
    }
}
