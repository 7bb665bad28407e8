namespace Brimwold;

// The more prizes there are, the longer the show.
public sealed partial class LotteryUISlotTrain
{
    const int TrainPrizes = 5, LevelUpSound = 15, ShowSound = 23, FireworkSound = 20;

    /// <summary>Where the light of a single step up, the train and the show of lights begin and end.</summary>
    const int Bottom = 10, Top = 2;

    /// <summary>Where the light of a train stops when all its cells hold prizes.</summary>
    int _trainHead;

    public void StartSlot()
    {
        if (_prizes.Count == 0) GLog.LogError("Lottery Slot Train Panel Error: Skill Count is Invalid Count:{0}", _prizes.Count);
        else if (_prizes.Count == 1) PlaySkillCountMin();
        else if (_prizes.Count < TrainPrizes) PlaySkillCountMedium();
        else PlaySkillCountMax();
    }

    /// <summary>One light speeds up, slows down and stops at the prize.</summary>
    void PlaySkillCountMin()
    {
        const float spin = 3;
        var runner = AddRunner(new(items, OnNodeSelected), 0, 1);
        PlayBackground(0);
        NewSequence().Wait(spin).Call(() => runner.SetTarget(_prizes[0]));
    }

    /// <summary>As many lights as prizes become one, which stops at all of them.</summary>
    void PlaySkillCountMedium()
    {
        const float start = .5f, together = 1, next = .2f, spin = 2;
        var sequence = NewSequence().Wait(start).Call(() =>
        {
            for (int i = 0; i < _prizes.Count; i++)
                AddRunner(new(items, OnNodeSelected) { Decelerates = false, WithEffects = false }, i * (items.Count / _prizes.Count), 1);
            PlayBackground(1);
        }).Wait(together).Call(() => _runners[0].WithEffects = true);
        for (int i = 1; i < _prizes.Count; i++) sequence.Wait(next).Call(DropRunner);
        sequence.Call(SlotLight.Show);
        foreach (int cell in GameAssistant.RandomListOrder(_prizes)) sequence.Wait(spin).Call(() => _runners[0].SetTarget(cell));
    }

    /// <summary>Fireworks and flashes, then a train that stops where all its cells hold prizes.</summary>
    void PlaySkillCountMax()
    {
        NewSequence()
            .CallAt(.5f, ShowFireWorks).CallAt(.5f, ShowUpwardHighLight)
            .CallAt(1.5f, ShowUpwardHighLight).CallAt(1.5f, TrainBGParticle.Play)
            .CallAt(2.7f, FlashAllSlots).CallAt(3.2f, FlashAllSlots).CallAt(3.7f, FlashAllSlots)
            .CallAt(4.2f, ShowTrainHighLight)
            .CallAt(6, () =>
            {
                AddRunner(new(items, OnNodeSelected), Top + _prizes.Count - 1, _prizes.Count);
                PlayBackground(2);
                QevGame.Sound?.PlayUI(LevelUpSound, 1);
            })
            .CallAt(13, () => _runners[0].SetTarget(_trainHead));
    }

    TrainRunner AddRunner(TrainRunner runner, int head, int length)
    {
        runner.Begin(head, length);
        _runners.Add(runner);
        return runner;
    }

    void DropRunner()
    {
        _runners[^1].ClearHead();
        _runners.RemoveAt(_runners.Count - 1);
    }

    void OnNodeSelected()
    {
        const float wait = .2f, scaleTime = .1f, size = 2, end = .6f;
        if (_prizes.Count >= TrainPrizes && _selectedCount == 0)
        {
            SlotLight.Show();
            TrainBGParticle.Stop(clear: true);
        }
        if (++_selectedCount < _prizes.Count) return;
        foreach (var effect in GoldBGParticles) effect.Stop();
        FinishGoldCount();
        NewSequence().Wait(wait).Append(GoldParent.ScaleTo(size, scaleTime)).Append(GoldParent.ScaleTo(GoldSize, scaleTime)).Wait(end).Call(static () => Tell(SpinFinish));
    }

    /// <summary>Two lights climb from the bottom to the top.</summary>
    void ShowUpwardHighLight()
    {
        const float fade = .1f, hold = .4f, next = .05f;
        var sequence = NewSequence();
        for (int i = 0; i <= items.Count / 2; i++)
        {
            var (left, right) = (items[(Bottom + i) % items.Count], items[(Bottom - i + items.Count) % items.Count]);
            sequence.Call(() =>
            {
                left.ShowHighLight(fade, hold);
                if (right != left) right.ShowHighLight(fade, hold);
            }).Wait(next);
        }
    }

    /// <summary>A train grows at the top, where it will start.</summary>
    void ShowTrainHighLight()
    {
        const float fade = .1f, hold = .15f, next = .36f;
        QevGame.Sound?.PlayUI(ShowSound, 1);
        var sequence = NewSequence();
        for (int length = 1; length <= TrainPrizes; length++)
        {
            int cells = length;
            sequence.Call(() => { for (int i = 0; i < cells; i++) items[Top + i].ShowHighLight(fade, hold); }).Wait(next);
        }
    }

    void FlashAllSlots()
    {
        const float fade = .1f, hold = .2f;
        foreach (var cell in items) cell.ShowHighLight(fade, hold);
    }

    void ShowFireWorks()
    {
        const float bang = .3f, next = .7f;
        var sequence = NewSequence();
        foreach (var (firework, holder) in GameAssistant.RandomListOrder(FireWorks).Zip(FireWorkHolders))
        {
            firework.Node.Position = holder.Position;
            sequence.Call(firework.Play).Wait(bang).Call(static () => QevGame.Sound?.PlayUI(FireworkSound + Rand.Int(0, 2), 1)).Wait(next);
        }
    }
}
