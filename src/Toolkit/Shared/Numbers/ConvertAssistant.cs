namespace Brimwold;

/// <summary>Whole numbers as another type. One that does not fit throws.</summary>
public static class ConvertAssistant
{
    public static uint ConvertToUInt(int val) => checked((uint)val);
    public static int ConvertToInt(uint val) => checked((int)val);
    public static int ConvertToInt(ulong val) => checked((int)val);
}
