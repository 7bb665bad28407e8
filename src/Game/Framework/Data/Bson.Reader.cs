/*
 * Rebuilds values from bytes by walking forward through one stream. Decode reads a tag and chooses
 * the way; lists, dictionaries and objects call it again for what they hold, with the type that
 * the place declares. Containers start with their length in bytes, and the end worked out from it,
 * not a count, stops their loops. The methods share the stream position, so each must consume just
 * the bytes of its own value.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Qev;

public static partial class Bson
{
    sealed class Reader(byte[] bytes) : IDisposable
    {
        readonly BinaryReader _reader = new(new MemoryStream(bytes));

        public void Dispose() => _reader.Dispose();

        /// <summary>What is of another kind than expected is told and given as it is.</summary>
        public object? Decode(Type type)
        {
            // Bytes nested too deeply throw here instead of overflowing the stack, which would end
            // the process.
            RuntimeHelpers.EnsureSufficientExecutionStack();
            // A boxed int? is a plain int, so the expected type is compared without its Nullable.
            type = Nullable.GetUnderlyingType(type) ?? type;
            byte tag = _reader.ReadByte();
            if (Plain.ByTag.TryGetValue(tag, out var plain))
            {
                Expect(type == plain.Type, plain.Name, type);
                return plain.Read(_reader);
            }
            switch (tag)
            {
                case EnumTag:
                    Expect(type.IsEnum, "Enum", type);
                    return Enum.ToObject(type, _reader.ReadInt32());
                case ArrayTag:
                    Expect(type.IsAssignableTo(typeof(IList)), "Array", type);
                    return ReadList(type);
                case ObjectTag:
                    return ReadObject(type);
                default:
                    return null;
            }
        }

        static void Expect(bool holds, string kind, Type type)
        {
            if (!holds) Log.Error($"Bson type is {kind}, but expect {type.FullName}");
        }

        IList ReadList(Type type)
        {
            var itemType = type.GetElementType() ?? type.GetProperty("Item")!.PropertyType;
            // The length counts bytes, not items, so an array is gathered in a growing list and
            // copied at the end.
            var list = type.IsArray ? new ArrayList() : (IList)Activator.CreateInstance(type)!;
            for (long end = ReadEnd(); _reader.BaseStream.Position < end;) list.Add(Decode(itemType));
            return type.IsArray ? ((ArrayList)list).ToArray(itemType) : list;
        }

        object ReadObject(Type type)
        {
            object result = Activator.CreateInstance(type)!;
            long end = ReadEnd();
            if (result is IDictionary dictionary) ReadEntries(dictionary, end);
            else ReadMembers(result, end);
            return result;
        }

        void ReadEntries(IDictionary dictionary, long end)
        {
            var values = dictionary.GetType().GetProperty("Item")!;
            var keyType = values.GetIndexParameters()[0].ParameterType;
            while (_reader.BaseStream.Position < end)
            {
                string name = _reader.ReadString();
                // Keys are stored as text: "7" becomes 7 for int keys, and an enum key is parsed
                // from its name.
                object key = keyType.IsEnum ? Enum.Parse(keyType, name) : Convert.ChangeType(name, keyType);
                dictionary.Add(key, Decode(values.PropertyType));
            }
        }

        void ReadMembers(object result, long end)
        {
            var members = MembersOf(result.GetType());
            while (_reader.BaseStream.Position < end)
            {
                string name = _reader.ReadString();
                // A known member without a setter is passed over silently, an unknown one is
                // logged. Either way its value must be skipped, or the next name would be read
                // from the middle of it.
                if (members.TryGetValue(name, out var member) && member.Set != null) member.Set(result, Decode(member.Type));
                else
                {
                    if (member == null) Log.Error($"The type {result.GetType().FullName} doesn't have the property '{name}'");
                    Skip();
                }
            }
        }

        void Skip()
        {
            byte tag = _reader.ReadByte();
            // A plain value has no length to jump by, so it is read and dropped; a container is
            // jumped over whole.
            if (Plain.ByTag.TryGetValue(tag, out var plain)) plain.Read(_reader);
            else if (tag == EnumTag) _reader.ReadInt32();
            else if (tag is ArrayTag or ObjectTag) _reader.BaseStream.Position = ReadEnd();
        }

        long ReadEnd()
        {
            // The position is taken after the four length bytes: a length of 10 that stands at
            // position 1 gives content from 5 to 15.
            long length = _reader.ReadInt32(), end = _reader.BaseStream.Position + length;
            if (length < 0 || end > bytes.Length) throw new InvalidDataException($"{length} bytes from {_reader.BaseStream.Position} of {bytes.Length}");
            return end;
        }
    }
}
