/*
 * Turns an object into tagged bytes, going down through lists, dictionaries and members by
 * recursion. Encode picks the form by the runtime type of the value. Containers write their
 * content between Begin and End, and End needs the position that Begin returned. Bytes is complete
 * only when the outermost Encode has returned, since open containers still have the length 0.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Qev;

public static partial class Bson
{
    sealed class Writer : IDisposable
    {
        readonly MemoryStream _stream = new();
        readonly BinaryWriter _writer;

        public Writer() => _writer = new(_stream);

        public byte[] Bytes => _stream.ToArray();

        public void Dispose() => _writer.Dispose();

        public void Encode(object obj)
        {
            // An object that reaches itself ends here, not with the process.
            RuntimeHelpers.EnsureSufficientExecutionStack();
            if (Plain.ByType.TryGetValue(obj.GetType(), out var plain))
            {
                _writer.Write(plain.Tag);
                plain.Write(_writer, obj);
            }
            else if (obj is Enum)
            {
                _writer.Write(EnumTag);
                // Unboxing to int works only for enums based on int; another base throws an
                // InvalidCastException.
                _writer.Write((int)obj);
            }
            else if (obj is IList list) WriteList(list);
            else WriteObject(obj);
        }

        void WriteList(IList list)
        {
            long start = Begin(ArrayTag);
            // Nulls take no place, so a list of a, null and b comes back with two items.
            foreach (var item in list)
                if (item != null) Encode(item);
            End(start);
        }

        void WriteObject(object obj)
        {
            long start = Begin(ObjectTag);
            if (obj is IDictionary dictionary)
                foreach (DictionaryEntry entry in dictionary) WriteMember(entry.Key.ToString()!, entry.Value);
            else
                foreach (var (name, member) in MembersOf(obj.GetType()))
                    if (member.Set != null) WriteMember(name, member.Get(obj));
            End(start);
        }

        void WriteMember(string name, object? value)
        {
            if (value == null) return;
            _writer.Write(name);
            Encode(value);
        }

        long Begin(byte tag)
        {
            _writer.Write(tag);
            // Keeps four bytes free for the length, which is known only when the content is
            // written.
            _writer.Write(0);
            return _stream.Position;
        }

        void End(long start)
        {
            long end = _stream.Position;
            // Two ints take 5 bytes each: with start 5 and end 15, the length 10 goes to position
            // 1, and writing continues at 15.
            _stream.Position = start - sizeof(int);
            _writer.Write((int)(end - start));
            _stream.Position = end;
        }
    }
}
