namespace Pellack.Customer;

/// <summary>How cells are written, and what the rows hold in their place.</summary>
public static partial class CustomerGenCsv
{
    /// <summary>Word of a column, type of the row's property, conversion of the cell's text.</summary>
    static readonly (string Word, string Property, string Conversion)[] Types =
    [
        ("int", "int", "ToInt"), ("Uni:int", "int", "ToInt"), ("UNI:int", "int", "ToInt"),
        ("float", "float", "ToFloat"),
        ("bool", "bool", "ToBool"),
        ("string", "string", ""), ("Uni:string", "string", ""), ("UNI:string", "string", ""),
        ("int[]", "int[]", "ToIntArray"),
        ("float[]", "float[]", "ToFloatArray"),
        ("string[]", "string[]", "ToStringArray"),
        ("bool[]", "bool[]", "ToBoolArray"),
        ("List<int[]>", "List<int[]>", "ToListIntArray"),
        ("List<float[]>", "List<float[]>", "ToListFloatArray"),
        ("List<string[]>", "List<string[]>", "ToListStringArray"),
        ("Vector3[]", "Vector3[]", "ToVector3Array"),
        ("float[][]", "float[][]", "ToFloat2Array"),
        ("int[,]", "int[,]", "ToInt2Array"),
        ("JObject", "JsonObject", "ToJObject"),
        ("JObject[]", "JsonObject[]", "ToJObjects"),
    ];

    /// <summary>The type of the property that holds such cells.</summary>
    public static string GetPropertyType(string str) => Find(str).Property ?? throw new FormatException($"转换CSV属性类型错误，值: {str}");

    /// <summary>The expression that makes the property's value from the text of a cell.</summary>
    public static string GetTransformFunc(string type, string value) => Find(type).Conversion switch
    {
        null => throw new FormatException($"转换CSV数据类型错误，指定类型： {type}, 值: {value}"),
        "" => value,
        var conversion => $"{conversion}({value})",
    };

    /// <summary>What generated tables import.</summary>
    public static List<string> GetUsings() => ["static Pellack.Customer.CustomerGenCsv", .. GetRowUsing()];

    /// <summary>What generated rows import.</summary>
    public static List<string> GetRowUsing() => ["System.Collections.Generic", "System.Numerics", "System.Text.Json.Nodes"];

    static (string? Word, string? Property, string? Conversion) Find(string word) => Array.Find(Types, type => type.Word == word);
}
