namespace Brimwold;

/// <summary>
/// A cell of the prize wheel. It is dark, lit by a light that runs over it, or won: then it has the frame of its skill. A copy of it flies
/// to the list of prizes.
/// </summary>
public sealed class LotteryUISlotTrainItem : Component
{
    const int FirstTick = 30, WinSound = 19;
    const float TrailTime = .4f, PulseTime = .2f, PulseSize = 1.2f;

    /// <summary>The frames of a supply, a weapon and an evolved weapon.</summary>
    public List<Image> ImageBGs = [];
    public Image ImageIcon = null!, ImageSelect = null!;
    public Animator Animator = null!;
    public Effect EnterParticle = null!, SelectParticle = null!;

    internal int _skillId, _learnId;
    int _frameIndex = 1, _soundId = -1;

    /// <summary>What the player learns when he wins it.</summary>
    public int GetSkillId() => _learnId;

    /// <param name="learnId">Below 1 it is the same.</param>
    public void SetSkillId(int id, int learnId)
    {
        (_skillId, _learnId) = (id, learnId < 1 ? id : learnId);
        if (CsvAssistant.GetWeaponCsv().GetRowByKey(id) is { } weapon) _frameIndex = weapon.Quality < 2 ? 1 : 2;
        else if (CsvAssistant.GetSupplyCsv().GetRowByKey(id) != null) _frameIndex = 0;
        else return;
        ImageIcon.Sprite = UIAssistant.GetSkillIcon(id);
    }

    /// <summary>Its tick, 0 to 7, when the light comes; -1 for none.</summary>
    public void SetSoundId(int id) => _soundId = id;

    public void Reset()
    {
        Animator.Play("Enter");
        Stop();
        _frameIndex = 1;
        foreach (var frame in ImageBGs) frame.Node.Active = false;
    }

    public void Show() => Animator.Play("Show");

    /// <summary>Dark, whatever was going on.</summary>
    public void Stop()
    {
        Tweens.Kill(ImageSelect);
        ImageSelect.Node.Active = true;
        SetLight(0);
        EnterParticle.Stop(clear: true);
        SelectParticle.Stop(clear: true);
    }

    /// <summary>The light comes.</summary>
    public void SelectNodeEnter(bool withEffects)
    {
        if (withEffects)
        {
            EnterParticle.Play();
            Tweens.Kill(ImageSelect);
        }
        SetLight(1);
        if (_soundId != -1) QevGame.Sound?.PlayUI(FirstTick + _soundId, 1);
    }

    /// <summary>The light goes on; with effects it leaves a trail.</summary>
    public void SelectNodeExit(bool withEffects)
    {
        if (!withEffects)
        {
            SetLight(0);
            return;
        }
        EnterParticle.Stop(clear: true);
        Tweens.Kill(ImageSelect);
        ImageSelect.FadeTo(0, TrailTime).Unscaled().WithId(LotteryUISlotResult.TweenId);
    }

    /// <summary>It is won.</summary>
    /// <param name="quiet">Without the show, for players who skip it.</param>
    public void SelectNodeSelect(bool quiet)
    {
        Node.MoveLast();
        QevGame.Sound?.PlayUI(WinSound, 1);
        ShowFrame();
        ImageIcon.Node.LocalScale = new(1);
        if (quiet) return;
        SelectParticle.Play();
        Pulse(Pulse(Sequence.Of().WithId(LotteryUISlotResult.TweenId).Unscaled()).Call(() => EnterParticle.Stop()));
    }

    public void ShowHighLight(float fadeTime, float holdTime) =>
        Sequence.Of().WithId(LotteryUISlotResult.TweenId).Unscaled().WithTarget(ImageSelect)
            .Append(ImageSelect.FadeTo(1, fadeTime)).Wait(holdTime).Append(ImageSelect.FadeTo(0, fadeTime));

    public void ResultItemFly()
    {
        ShowFrame();
        Animator.Play("ItemFly");
    }

    void ShowFrame() => ImageBGs[_frameIndex].Node.Active = true;
    void SetLight(float alpha) => UIAssistant.SetAlpha(ImageSelect, alpha);
    Sequence Pulse(Sequence sequence) => sequence.Append(Node.ScaleTo(PulseSize, PulseTime)).Append(Node.ScaleTo(1, PulseTime));
}
