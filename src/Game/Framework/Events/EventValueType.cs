namespace Brimwold;

/// <summary>The kinds of <see cref="EventValue"/>; 0 is an argument that is not there.</summary>
public static class EventValueType
{
    public const int OBJECT = 1, INTPTR = 2, BYTE = 3, SBYTE = 4, CHAR = 5, BOOL = 6, SHORT = 7, INT = 8, LONG = 9, USHORT = 10, UINT = 11,
        ULONG = 12, FLOAT = 13, DOUBLE = 14, VECTOR2 = 15, VECTOR3 = 16, VECTOR4 = 17;
}
