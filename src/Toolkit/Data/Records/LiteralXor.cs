namespace Brimwold;

/// <summary>Texts that stand nowhere in the program as they are. That hides them from a glance, not from anybody who looks: keys belong into the build settings.</summary>
public static class LiteralXor
{
    public static string dec(int number, char min, int[] data) => string.Concat(data.Select(one => (char)((one ^ number) + min)));
}
