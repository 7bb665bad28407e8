namespace Brimwold;

/// <summary>The ground on which somebody may walk, one bit each.</summary>
public static class NavMeshAreas
{
    public const int Ground = 1, Wall = 8;

    public static int GetArea(bool throughWall) => throughWall ? Ground | Wall : Ground;
    public static bool ContainWall(int area) => CheckAnd(area, Wall);
    public static bool CheckAnd(int a, int b) => (a & b) != 0;
}
