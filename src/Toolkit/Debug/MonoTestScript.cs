using System.Numerics;

namespace Brimwold;

/// <summary>A hidden panel for testers, which three numbers open; and places for whatever they want to put there.</summary>
public sealed class MonoTestScript : Component
{
    const string EnableKey = "De_Enable";
    const float Field = 100;

    public Node DebugPanel = null!;

    /// <summary>The numbers that open it; whoever places the script chooses them.</summary>
    public int V1, V2, V3;

    public int CurrentMission = 1;

    public static MonoTestScript? Instance { get; private set; }
    [NotKept] public bool IsDebug { get; private set; }

    public void CheckDebugNumber(int v1, int v2, int v3) => SetDebugEnable((v1, v2, v3) == (V1, V2, V3));

    public void SetDebugEnable(bool enable)
    {
        IsDebug = DebugPanel.Active = enable;
        Prefs.SetInt(EnableKey, enable ? 1 : 0);
        Prefs.Save();
    }

    public static Vector3[] GetRandomPos(int count) => Make(count, static () => new(Rand.Float(-Field, Field), 0, Rand.Float(-Field, Field)));

    public static Vector3[] GetRandomPosCircle(int count, Vector3 centre, float min, float max) => Make(count, () =>
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Rand.Int(0, 360)));
        return centre + new Vector3(sin, 0, cos) * Rand.Float(min, max);
    });

    /// <summary>So far away on each axis, on either side.</summary>
    public static Vector3[] GetRandomPos(int count, Vector3 centre, float xmin, float xmax, float ymin, float ymax) =>
        Make(count, () => centre + new Vector3(Sign() * Rand.Float(xmin, xmax), 0, Sign() * Rand.Float(ymin, ymax)));

    protected override void Wake() => Instance = this;

    protected override void Start()
    {
        if (Prefs.GetInt(EnableKey) == 1) SetDebugEnable(true);
    }

    protected override void OnDestroy() => Instance = null;

    static Vector3[] Make(int count, Func<Vector3> one) => [.. Enumerable.Range(0, count).Select(_ => one())];
    static int Sign() => Rand.Int(0, 2) * 2 - 1;
}
