using System.Numerics;

namespace Brimwold;

// What surrounds it.
public sealed partial class EntityViewData
{
    const int MarkEffect = 1028;

    const int CritEffect = 3031, SmokeEffect = 3032, BurstEffect = 3033, ArrivalEffect = 3034, DustEffect = 3035, IceEffect = 3039;

    /// <summary>So many of each at once: a crowd that falls is no fog.</summary>
    const int MostHits = 60, MostBursts = 14, MostDust = 6;

    const int HitSoft = 5130, HitBony = 5131, HitMetal = 5132;

    /// <summary>Of those who fall rattling or clinking. The takes of one sound are a hundred numbers apart.</summary>
    const int Rattle = 44, Springs = 45, China = 49, TakeStep = 100;

    /// <summary>In seconds; and how narrow it begins.</summary>
    const float RiseTime = .35f, NarrowStart = .55f;

    float _risen;
    FxBase? _mark, _shield, _bonus, _slow;
    int _bonusCount;

    /// <param name="count">0 or less takes the shield away.</param>
    public void SetShieldFx(int count) => Set(ref _shield, count > 0, Constant.ShieldFxID, default, Model.LocalScale.X);

    /// <summary>Counts: it is gone when each has been taken away.</summary>
    public void SetKillBuffFx(bool add)
    {
        _bonusCount += add ? 1 : -1;
        Set(ref _bonus, _bonusCount > 0, Constant.StimulateFxID, new(0, 0, .2f));
    }

    public void SetSlowFx(bool on) => Set(ref _slow, on, Constant.DecelerationFxID, new(0, 0, -.2f));

    /// <summary>The badge of an elite does not wait in the air for one who is in the ground, or leaps.</summary>
    internal void ShowMark(bool on)
    {
        if (_mark != null) _mark.Node.Active = on;
    }

    /// <summary>Somebody has pushed it hard, away from the hero.</summary>
    internal void ShowPush()
    {
        var way = Root.Ground - GoManager.PlayerData!.Root.Ground;
        if (FxManager.Show(DustEffect, Root.Position, 1, MostDust) is { } dust) dust.Node.GroundTurn = way.Angle();
    }

    /// <summary>Whoever appears in sight comes up out of the dark.</summary>
    void ShowArrival()
    {
        bool rises = Config.Rank <= EntityRank.Elite && SpawnKind != EntitySpawnKind.Player;
        if (rises) FxManager.Show(ArrivalEffect, Root.Position, Stats.ShapeRate, MostBursts);
        _risen = rises ? 0 : 1;
        Rise(0);
    }

    /// <summary>Grows out of its hole, while it already walks, and its badge with it.</summary>
    void Rise(float seconds)
    {
        _risen = Math.Min(_risen + seconds / RiseTime, 1);
        Figure.Stretch = new(float.Lerp(NarrowStart, 1, _risen), Ease.BackOut(_risen));
        if (_mark == null) return;
        CsvAssistant.GetFxOffsetPosAndScale(Config, out var place, out var scale);
        (_mark.Node.LocalPosition, _mark.Node.LocalScale) = (place * Figure.Stretch.Y, scale * _risen);
    }

    void ShowHit(int effect, bool critical) =>
        FxManager.Show(critical ? CritEffect : effect, Root.Position + Vector3.UnitZ * BulletView.Height, critical ? .6f : 1, MostHits);

    /// <summary>It bursts like a pillow; one that was slowed leaves ice, a box smoke.</summary>
    void ShowEnd()
    {
        if (Config.Rank == EntityRank.Wall) return;
        int effect = Config.Rank == EntityRank.ItemBox ? SmokeEffect : _slow != null ? IceEffect : BurstEffect;
        var place = effect == BurstEffect ? Root.Position + Vector3.UnitZ * BulletView.Height : Root.Position;
        FxManager.Show(effect, place, Config.Rank > EntityRank.Plain ? 1.5f : .7f, MostBursts);
    }

    /// <summary>What is hit by a plain shot sounds like what it is made of.</summary>
    int SoundOf(int hit) => hit is not (HitSoft or HitMetal) ? hit : (Config.DeathSoundId % TakeStep) switch
    {
        Rattle => HitBony,
        Springs or China => HitMetal,
        _ => HitSoft,
    };

    void SetupAttachedFx()
    {
        if (Config.FxOffset.Length > 0) _mark = FxManager.Get(MarkEffect, default, Model, 1);
    }

    void ClearEffects()
    {
        _bonusCount = 0;
        Drop(ref _mark);
        Drop(ref _shield);
        Drop(ref _bonus);
        Drop(ref _slow);
    }

    void Set(ref FxBase? effect, bool on, int id, Vector3 offset, float scale = 1)
    {
        if (on) effect ??= FxManager.Get(id, Root.Position + offset, Root, scale);
        else Drop(ref effect);
    }

    static void Drop(ref FxBase? effect)
    {
        effect?.Recycle();
        effect = null;
    }
}
