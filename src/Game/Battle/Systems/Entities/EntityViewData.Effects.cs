using System.Numerics;

namespace Brimwold;

// What surrounds it.
public sealed partial class EntityViewData
{
    const int MarkEffect = 1028, ShieldEffect = 2002, BonusEffect = 2004, SlowEffect = 2005;

    FxBase? _mark, _shield, _bonus, _slow;
    int _bonusCount;

    /// <param name="count">0 or less takes the shield away.</param>
    public void SetShieldFx(int count) => Set(ref _shield, count > 0, ShieldEffect, default, Model.LocalScale.X);

    /// <summary>Counts: it is gone when each has been taken away.</summary>
    public void SetKillBuffFx(bool add)
    {
        _bonusCount += add ? 1 : -1;
        Set(ref _bonus, _bonusCount > 0, BonusEffect, new(0, 0, .2f));
    }

    public void SetSlowFx(bool on) => Set(ref _slow, on, SlowEffect, new(0, 0, -.2f));

    /// <summary>The badge of an elite does not wait in the air for one who is in the ground, or leaps.</summary>
    internal void ShowMark(bool on)
    {
        if (_mark != null) _mark.Node.Active = on;
    }

    void SetupAttachedFx()
    {
        if (Config.FxOffset.Length == 0) return;
        CsvAssistant.GetFxOffsetPosAndScale(Config, out var place, out var scale);
        _mark = FxManager.Get(MarkEffect, default, Model, 1);
        (_mark.Node.LocalPosition, _mark.Node.LocalScale) = (place, scale);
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
