/*
 * Runs on unscaled time, so a paused battle does not hold it up: PlayBackground starts count and
 * pulse, Update advances the count, and the last prize or a skip ends both through
 * FinishGoldCount.
 */
namespace Brimwold;

// The gold of the chest, counted up while the lights run.
public sealed partial class LotteryUISlotTrain
{
    const float GoldSize = 1.5f;

    /// <summary>Seconds of the count, for each kind of spin.</summary>
    static readonly float[] CountTimes = [7.5f, 9.8f, 13.1f];

    public Node GoldParent = null!;
    public Text Text_Gold = null!;

    /// <summary>
    /// From -1 even a first 0 differs and is written.
    /// </summary>
    int _gold, _shownGold = -1;
    float _elapsed, _countTime;
    bool _isCounting;

    void PlayBackground(int spin)
    {
        const float size = 1.66f, time = .15f;
        GoldBGParticles[spin].Node.Active = true;
        (_isCounting, _elapsed, _countTime) = (true, 0, CountTimes[spin]);
        Sequence.Of(GoldParent).Unscaled().Append(GoldParent.ScaleTo(size, time)).Append(GoldParent.ScaleTo(GoldSize, time)).Loop();
    }

    void UpdateGoldCount()
    {
        if (!_isCounting) return;
        _elapsed += Time.UnscaledDelta;
        // Capped at the full sum: 300 gold at 3.75 of 7.5 seconds shows 150.
        ShowGold((int)(Math.Min(_elapsed / _countTime, 1) * _gold));
    }

    void FinishGoldCount()
    {
        ResetGold();
        ShowGold(_gold);
    }

    void ResetGold()
    {
        // The pulse loops without TweenId, so it is killed by its node.
        Tweens.Kill(GoldParent);
        GoldParent.LocalScale = new(GoldSize);
        _isCounting = false;
        ShowGold(0);
    }

    void ShowGold(int gold)
    {
        if (gold == _shownGold) return;
        _shownGold = gold;
        Text_Gold.Value = $"{gold}";
    }
}
