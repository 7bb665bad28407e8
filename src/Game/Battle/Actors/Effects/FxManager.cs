using System.Numerics;

namespace Brimwold;

/// <summary>Lends the effects of the battle, by the rows of their table.</summary>
public static class FxManager
{
    static Pools Shared => OnePerRun<Pools>.Instance;

    /// <summary>Lives as long as its row tells, or until it is given back.</summary>
    public static FxBase Get(int fxId, Vector3 pos, float scale) => Lend(fxId, pos, Shared.Field, scale, null);

    /// <param name="duringTime">Seconds; below 0 until it is given back.</param>
    public static FxBase Get(int fxId, Vector3 pos, float scale, float duringTime) => Lend(fxId, pos, Shared.Field, scale, duringTime);

    /// <summary>Follows a node.</summary>
    public static FxBase Get(int fxId, Vector3 pos, Node parent, float scale) => Lend(fxId, pos, parent, scale, null);

    /// <summary>For what is only to be looked at: out of sight it is left out, and when so many play that nobody could tell them apart.</summary>
    /// <param name="parent">It follows this one.</param>
    public static FxBase? Show(int fxId, Vector3 pos, float scale, int most, Node? parent = null)
    {
        if (App.Headless || InGameCameraCtrl.Instance?.ContainInScreen(pos) != true) return null;
        return Shared.Find(fxId).Lent < most ? Lend(fxId, pos, parent ?? Shared.Field, scale, null) : null;
    }

    /// <summary>Whatever begins in one place in the same frame shares it, as the shots of a fan do.</summary>
    public static void ShowOnce(int fxId, Vector3 pos, float scale)
    {
        var start = (fxId, pos, Time.Frame);
        if (Shared.Latest == start) return;
        Shared.Latest = start;
        Get(fxId, pos, scale);
    }

    /// <summary>What every battle shows. They come in the background.</summary>
    public static void PreparePictures() => Pictures.Preload("weapons", "bullets", "drops", "digits", "fx/MuzzleFlash", "fx/WarningCircleFill");

    /// <summary>While the screen is still covered: all that is there when it is first seen.</summary>
    public static void Prepare()
    {
        PreparePictures();
        foreach (var row in CsvAssistant.GetFxCsv().GetTable())
            if (row.InitialLoading) PreloadFx(row.ID);
    }

    /// <summary>Has its pictures drawn and its instances made ahead of need.</summary>
    public static void PreloadFx(int fxId) => Shared.Find(fxId).Prepare();

    /// <summary>The same for all that is seen of a shot, and of what it leaves.</summary>
    public static void PreloadShot(int bulletId)
    {
        foreach (int id in BulletManager.WithHeirs(bulletId))
            if (CsvAssistant.GetBulletCsv().GetRowByKey(id) is { } bullet)
            {
                BulletManager.Instance.Prepare(bullet.PrefabId);
                foreach (int effect in (ReadOnlySpan<int>)[bullet.CreateEffect, bullet.HitEffect, bullet.DestroyEffect])
                    if (effect != 0) PreloadFx(effect);
            }
    }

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
        public (int Effect, Vector3 Place, int Frame) Latest;

        public FxPool Find(int fxId)
        {
            if (!All.TryGetValue(fxId, out var pool)) All.Add(fxId, pool = new(fxId, Field));
            return pool;
        }
    }
}
