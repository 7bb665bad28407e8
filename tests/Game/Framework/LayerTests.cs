/*
 * Guards the order of the game's folders by reading the built assembly and its debug symbols.
 * ReadFolders maps top-level types to the source folder they were written in, Known lists the
 * types that a type names in signatures, fields and method bodies, and the test keeps the pairs in
 * which the named type lies higher. Those pairs must match UpwardLinks.txt in both directions. The
 * symbols must lie beside the assembly, and the source folder must be reachable when the test
 * runs.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Brimwold.Game.Tests;

/// <summary>Who lies below knows nobody above him: reads it from the built program.</summary>
public sealed class LayerTests
{
    /// <summary>The folders from the ground up, as docs/house.md lists them.</summary>
    static readonly string[][] Layers =
    [
        ["Framework"], ["Data"], ["Content", "Sound"], ["Shared"], ["Net"], ["Ui"], ["Sdk", "Accounts"], ["Battle"], ["Outside"], ["Settings", "Debug"], ["Flow"],
    ];

    static readonly Assembly Game = typeof(GameModules).Assembly;
    static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value);

    /// <summary>UpwardLinks.txt names those that were there before this test. Take out what is gone; add none.</summary>
    [Fact]
    public void Nobody_knows_who_lies_above_him()
    {
        var folders = ReadFolders();
        // Nested types come in through Known, so only outermost ones start here. Folders in one
        // row share an index and may name each other, as Content and Sound do. Framework, 0,
        // naming Ui, 5, is a link; the reverse is not.
        var links = Game.GetTypes().Where(static type => type.DeclaringType == null && !IsMade(type)).SelectMany(from =>
            Known(from).Select(static type => Outermost(type)).Where(to => to.Assembly == Game && LayerOf(to) > LayerOf(from)).Select(to => $"{Name(from)} > {Name(to)}"));
        var kept = File.ReadAllLines(Path.Combine(Here(), "UpwardLinks.txt"));
        var found = links.Distinct().Order(StringComparer.Ordinal).ToList();
        // With LAYERS set the file is written anew, but kept was read before, so this run still
        // judges by the old list.
        if (Environment.GetEnvironmentVariable("LAYERS") != null) File.WriteAllLines(Path.Combine(Here(), "UpwardLinks.txt"), found);
        Assert.True(found.All(kept.Contains), $"New links upwards: {string.Join(", ", found.Except(kept))}. docs/house.md tells who may know whom.");
        Assert.True(kept.All(found.Contains), $"Gone, so take it out of UpwardLinks.txt: {string.Join(", ", kept.Except(found))}");

        // A named type without a known folder gets -1 and so never counts as lying above.
        int LayerOf(Type type) => folders.TryGetValue(type.MetadataToken, out string? folder) ? Array.FindIndex(Layers, layer => layer.Contains(folder)) : -1;
        string Name(Type type) => $"{folders[type.MetadataToken]}/{type.Name}";
    }

    /// <summary>
    /// Call it without an argument: the path of this source file is filled in when the test is
    /// built.
    /// </summary>
    static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
    static bool IsMade(Type type) => type.Name[0] == '<';

    /// <summary>
    /// Arrays, references and pointers are peeled first, so that the climb starts from the named
    /// type itself: Outer.Inner[] becomes Outer.
    /// </summary>
    static Type Outermost(Type type)
    {
        while (type.HasElementType) type = type.GetElementType()!;
        while (type.DeclaringType != null) type = type.DeclaringType;
        return type;
    }

    /// <summary>The folder of the file in which a type was written, by its token.</summary>
    static Dictionary<int, string> ReadFolders()
    {
        var typeDocuments = new Guid("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");
        using var provider = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(Game.Location, ".pdb")));
        var symbols = provider.GetMetadataReader();
        var folders = new Dictionary<int, string>();
        foreach (var method in Game.GetTypes().SelectMany(static type => type.GetMembers(All).OfType<MethodBase>()))
        {
            // The low 24 bits of a token are its row, and the debug rows run parallel to the
            // methods: 0x06000012 gives row 18. Methods without a body have no document.
            var document = symbols.GetMethodDebugInformation(MetadataTokens.MethodDebugInformationHandle(method.MetadataToken & 0xFFFFFF)).Document;
            if (!document.IsNil) Add(Outermost(method.DeclaringType!).MetadataToken, document);
        }
        // Of types without a method.
        foreach (var information in symbols.CustomDebugInformation.Select(symbols.GetCustomDebugInformation))
        {
            if (symbols.GetGuid(information.Kind) != typeDocuments) continue;
            Add(MetadataTokens.GetToken(information.Parent), MetadataTokens.DocumentHandle(symbols.GetBlobReader(information.Value).ReadCompressedInteger()));
        }
        return folders;

        void Add(int type, DocumentHandle document)
        {
            var parts = symbols.GetString(symbols.GetDocument(document).Name).Split('/', '\\');
            // src/Game/Ui/Page.cs gives Ui. A file directly in src/Game has no folder part and is
            // passed over. The first document found for a type decides.
            int at = Array.LastIndexOf(parts, "Game");
            // What the build writes lies in no folder of ours.
            if (at > 0 && parts[at - 1] == "src" && at + 2 < parts.Length && parts[at + 1] != "obj") folders.TryAdd(type, parts[at + 1]);
        }
    }

    const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>Whom a type and all inside it name.</summary>
    static IEnumerable<Type> Known(Type type)
    {
        // The base of an interface is null; OfType drops such gaps at the end.
        var named = new List<Type?> { type.BaseType };
        named.AddRange(type.GetInterfaces());
        foreach (var member in type.GetMembers(All))
        {
            if (member is FieldInfo field) named.Add(field.FieldType);
            if (member is MethodInfo method) named.Add(method.ReturnType);
            if (member is MethodBase code)
            {
                named.AddRange(code.GetParameters().Select(static parameter => parameter.ParameterType));
                named.AddRange(Called(code));
            }
        }
        return named.OfType<Type>().SelectMany(WithArguments).Concat(type.GetNestedTypes(All).SelectMany(Known));
    }

    /// <summary>
    /// List&lt;Dictionary&lt;int, Foo&gt;&gt; gives List&lt;&gt;, Dictionary&lt;,&gt;, int and Foo,
    /// so arguments count as named too.
    /// </summary>
    static IEnumerable<Type> WithArguments(Type type) => type.IsGenericType ? type.GetGenericArguments().SelectMany(WithArguments).Prepend(type.GetGenericTypeDefinition()) : [type];

    static IEnumerable<Type?> Called(MethodBase method)
    {
        if (method.GetMethodBody() is not { } body) yield break;
        foreach (var variable in body.LocalVariables) yield return variable.LocalType;
        byte[] code = body.GetILAsByteArray()!;
        for (int at = 0; at < code.Length;)
        {
            short value = code[at++];
            // FE announces a code of two bytes. The cast makes it negative, as the keys of Codes
            // are: FE 01 becomes -511.
            if (value == 0xFE) value = (short)(0xFE00 | code[at++]);
            var operation = Codes[value];
            if (operation.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                // A token inside generic code may speak of a type parameter, which resolves only
                // with the arguments of the type and method around it.
                var member = method.Module.ResolveMember(BitConverter.ToInt32(code, at), method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null);
                yield return member as Type ?? member!.DeclaringType;
                if (member is MethodInfo { IsGenericMethod: true } generic)
                    foreach (var argument in generic.GetGenericArguments()) yield return argument;
            }
            // Operands must be skipped by their exact size, or the next byte taken for a code
            // would be part of a number. A switch holds a count and that many targets of 4 bytes:
            // three take 4 + 12 = 16.
            at += operation.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
