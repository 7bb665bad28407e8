using System.Text;

namespace Brimwold;

/// <summary>An object as it stands in a file: its class, and its members in their order.</summary>
sealed record NrbfObject(string Class, params (string Name, object Value)[] Members)
{
    /// <exception cref="InvalidDataException">There is no such member.</exception>
    public T Get<T>(string name) =>
        Members.FirstOrDefault(member => member.Name == name).Value is T value ? value : throw new InvalidDataException($"{Class} has no {name} of this type");

    public static NrbfObject Map<T>(IReadOnlyDictionary<string, T> map, Func<T, object> write) =>
        new("Map", ("Keys", map.Keys.ToArray()), ("Values", map.Values.Select(write).ToArray()));

    public Dictionary<string, T> GetMap<T>(string name, Func<object, T> read)
    {
        var map = Get<NrbfObject>(name);
        var (keys, values) = (map.Get<string[]>("Keys"), map.Get<object[]>("Values"));
        if (keys.Length != values.Length) throw new InvalidDataException($"{Class}.{name} has {keys.Length} keys and {values.Length} values");
        var all = new Dictionary<string, T>();
        for (int i = 0; i < keys.Length; i++) all[keys[i]] = read(values[i]);
        return all;
    }
}

/// <summary>The published binary format for graphs of objects (MS-NRBF), as far as catalogues need it: plain values, texts, objects and lists of them.</summary>
static class Nrbf
{
    const int Library = 2, Deepest = 16;

    enum Record : byte { Header = 0, KnownClass = 1, Class = 5, Text = 6, None = 10, End = 11, Library = 12, Objects = 16, Texts = 17 }
    enum Kind : byte { Plain = 0, Text = 1, Object = 2, Objects = 5, Texts = 6 }
    enum Plain : byte { Bool = 1, Byte = 2, Int = 8, Long = 9 }

    public static void Write(Stream stream, NrbfObject root)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write((byte)Record.Header);
        foreach (int part in (int[])[1, -1, 1, 0]) writer.Write(part);
        writer.Write((byte)Record.Library);
        writer.Write(Library);
        writer.Write("Brimwold");
        new Writer(writer).Write(root);
        writer.Write((byte)Record.End);
    }

    /// <exception cref="InvalidDataException">It is something else, or damaged.</exception>
    public static NrbfObject Read(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        try
        {
            Expect(reader.ReadByte() == (byte)Record.Header);
            stream.Seek(16, SeekOrigin.Current);
            Expect(reader.ReadByte() == (byte)Record.Library);
            reader.ReadInt32();
            reader.ReadString();
            return new Reader(reader).Read(0) as NrbfObject ?? throw new InvalidDataException("there is no object");
        }
        catch (Exception e) when (e is IOException or FormatException or DecoderFallbackException) { throw new InvalidDataException(e.Message, e); }
    }

    static void Expect(bool holds)
    {
        if (!holds) throw new InvalidDataException("this is no catalogue");
    }

    sealed class Writer(BinaryWriter writer)
    {
        readonly Dictionary<string, int> _known = [];
        int _objects;

        // The library has a number as well.
        int Next() => ++_objects == Library ? ++_objects : _objects;

        public void Write(object value)
        {
            switch (value)
            {
                case bool plain: writer.Write(plain); break;
                case byte plain: writer.Write(plain); break;
                case int plain: writer.Write(plain); break;
                case long plain: writer.Write(plain); break;
                case string text: Write(text); break;
                case string[] texts: Write(Record.Texts, texts); break;
                case object[] objects: Write(Record.Objects, objects); break;
                case NrbfObject data: Write(data); break;
                default: throw new ArgumentException($"{value.GetType()} cannot be written", nameof(value));
            }
        }

        void Write(string text)
        {
            writer.Write((byte)Record.Text);
            writer.Write(Next());
            writer.Write(text);
        }

        void Write(Record record, object[] values)
        {
            writer.Write((byte)record);
            writer.Write(Next());
            writer.Write(values.Length);
            foreach (object value in values) Write(value);
        }

        void Write(NrbfObject data)
        {
            int id = Next();
            if (_known.TryGetValue(data.Class, out int first))
            {
                writer.Write((byte)Record.KnownClass);
                writer.Write(id);
                writer.Write(first);
            }
            else Describe(data, _known[data.Class] = id);
            foreach (var (_, value) in data.Members) Write(value);
        }

        void Describe(NrbfObject data, int id)
        {
            writer.Write((byte)Record.Class);
            writer.Write(id);
            writer.Write(data.Class);
            writer.Write(data.Members.Length);
            foreach (var (name, _) in data.Members) writer.Write(name);
            foreach (var (_, value) in data.Members)
            {
                writer.Write((byte)(value switch { string => Kind.Text, string[] => Kind.Texts, object[] => Kind.Objects, NrbfObject => Kind.Object, _ => Kind.Plain }));
            }
            foreach (var (_, value) in data.Members)
            {
                if (PlainOf(value) is { } plain) writer.Write((byte)plain);
            }
            writer.Write(Library);
        }

        static Plain? PlainOf(object value) => value switch { bool => Plain.Bool, byte => Plain.Byte, int => Plain.Int, long => Plain.Long, _ => null };
    }

    sealed class Reader(BinaryReader reader)
    {
        readonly Dictionary<int, (string Class, (string Name, Plain? Plain)[] Members)> _known = [];

        public object Read(int depth)
        {
            Expect(depth < Deepest);
            var record = (Record)reader.ReadByte();
            if (record == Record.None) return "";
            int id = reader.ReadInt32();
            switch (record)
            {
                case Record.Text: return reader.ReadString();
                case Record.Texts: return Enumerable.Range(0, Count()).Select(_ => Read(depth + 1) as string ?? throw new InvalidDataException("a text is none")).ToArray();
                case Record.Objects: return Enumerable.Range(0, Count()).Select(_ => Read(depth + 1)).ToArray();
                case Record.Class: return ReadMembers(_known[id] = Describe(), depth);
                case Record.KnownClass:
                    Expect(_known.TryGetValue(reader.ReadInt32(), out var known));
                    return ReadMembers(known, depth);
                default: throw new InvalidDataException($"nobody writes records of kind {record} here");
            }
        }

        (string, (string, Plain?)[]) Describe()
        {
            string name = reader.ReadString();
            string[] members = [.. Enumerable.Range(0, Count()).Select(_ => reader.ReadString())];
            Kind[] kinds = [.. members.Select(_ => (Kind)reader.ReadByte())];
            Plain?[] plain = [.. kinds.Select(kind => kind == Kind.Plain ? (Plain?)reader.ReadByte() : null)];
            reader.ReadInt32();
            return (name, [.. members.Zip(plain)]);
        }

        NrbfObject ReadMembers((string Class, (string Name, Plain? Plain)[] Members) known, int depth) =>
            new(known.Class, [.. known.Members.Select(member => (member.Name, member.Plain switch
            {
                Plain.Bool => reader.ReadBoolean(),
                Plain.Byte => reader.ReadByte(),
                Plain.Int => reader.ReadInt32(),
                Plain.Long => reader.ReadInt64(),
                null => Read(depth + 1),
                _ => throw new InvalidDataException($"{known.Class}.{member.Name} is of an unknown kind"),
            }))]);

        // Each one takes at least a byte: a damaged number cannot ask for all memory.
        int Count()
        {
            int count = reader.ReadInt32();
            Expect(count >= 0 && count <= reader.BaseStream.Length - reader.BaseStream.Position);
            return count;
        }
    }
}
