namespace Brimwold;

/// <summary>The sides of a battle, one bit each.</summary>
public static class Camp
{
    public const int Hero = 1, Monster = 2, Roadblock = 4, Wall = 8;
}
