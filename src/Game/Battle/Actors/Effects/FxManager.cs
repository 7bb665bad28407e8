using System.Numerics;

namespace Brimwold;

/// <summary>Lends the effects of the battle, by the rows of their table.</summary>
public static class FxManager
{
    const int MostHits = 200;

    static Pools Shared => OnePerRun<Pools>.Instance;

    /// <summary>Lives as long as its row tells, or until it is given back.</summary>
    public static FxBase Get(int fxId, Vector3 pos, float scale) => Lend(fxId, pos, Shared.Field, scale, null);

    /// <param name="duringTime">Seconds; below 0 until it is given back.</param>
    public static FxBase Get(int fxId, Vector3 pos, float scale, float duringTime) => Lend(fxId, pos, Shared.Field, scale, duringTime);

    /// <summary>Follows a node.</summary>
    public static FxBase Get(int fxId, Vector3 pos, Node parent, float scale) => Lend(fxId, pos, parent, scale, null);

    /// <summary>A hit shows nothing of its own when so many effects play that nobody could tell them apart.</summary>
    public static void ShowHit(int fxId, Vector3 pos)
    {
        Shared.Hits.RemoveAll(static fx => !fx.IsLent);
        if (Shared.Hits.Count < MostHits) Shared.Hits.Add(Get(fxId, pos, 1));
    }

    /// <summary>While the screen is still covered: what every battle shows is there when it is first seen.</summary>
    public static void Prepare()
    {
        Pictures.Preload("weapons", "bullets", "drops", "fx/MuzzleFlash", "fx/WarningCircleFill");
        foreach (var row in CsvAssistant.GetFxCsv().GetTable())
            if (row.InitialLoading) PreloadFx(row.ID);
    }

    /// <summary>Has its pictures drawn and its instances made ahead of need.</summary>
    public static void PreloadFx(int fxId) => Shared.Find(fxId).Prepare();

    /// <param name="force">Also those that stay for the next battle.</param>
    public static void Clear(bool force)
    {
        foreach (var pool in Shared.All.Values) pool.Clear(force);
    }

    static FxBase Lend(int fxId, Vector3 pos, Node parent, float scale, float? time)
    {
        var pool = Shared.Find(fxId);
        var fx = pool.Take(parent, pos);
        fx.SetScale(pool.Scale * scale);
        fx.SetTime(time ?? pool.LifeTime);
        return fx;
    }

    sealed class Pools
    {
        public readonly Node Field = new("Effects") { Persistent = true };
        public readonly Dictionary<int, FxPool> All = [];
        public readonly List<FxBase> Hits = new(MostHits);

        public FxPool Find(int fxId)
        {
            if (!All.TryGetValue(fxId, out var pool)) All.Add(fxId, pool = new(fxId, Field));
            return pool;
        }
    }
}
