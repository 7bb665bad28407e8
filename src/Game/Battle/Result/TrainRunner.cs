namespace Brimwold;

/// <summary>
/// A light that runs over the cells of the prize wheel, several cells long if there is a train. When it is sent to a cell it stops there, and
/// what lies below it is won from its head on.
/// </summary>
/// <param name="onSelected">A cell was won.</param>
sealed class TrainRunner(List<LotteryUISlotTrainItem> cells, Action onSelected)
{
    const float StepTime = .1f, LongestStep = .33f, NextPrize = .4f, MaxSpeed = 5, Acceleration = 1.5f;
    const int StoppingSteps = 40;

    enum Phase { Spinning, Stopping, Selecting }

    /// <summary>Where it is still to stop. The next one waits until everything is won at the one before.</summary>
    readonly Queue<int> _targets = [];
    Phase _phase;
    int _head, _length, _stepsLeft, _selected;
    float _speed = 1, _timer;

    /// <summary>It slows down before it stops.</summary>
    public bool Decelerates { get; init; } = true;

    /// <summary>It leaves a trail.</summary>
    public bool WithEffects { get; set; } = true;

    public void Begin(int head, int length)
    {
        (_head, _length) = (head, length);
        for (int i = 0; i < length; i++) At(head - i).SelectNodeEnter(WithEffects);
    }

    public void SetTarget(int cell) => _targets.Enqueue(cell);

    /// <summary>The light goes out.</summary>
    public void ClearHead() => At(_head).SelectNodeExit(WithEffects);

    /// <summary>One step at most, however long the frame took.</summary>
    public void Tick(float delta)
    {
        _speed = Math.Min(_speed + delta * Acceleration, MaxSpeed);
        _timer += delta;
        if (_phase == Phase.Selecting) Select();
        else if (_timer >= GetStepTime())
        {
            _timer = 0;
            Step();
        }
    }

    float GetStepTime() => _phase == Phase.Stopping && Decelerates ? Math.Min(StepTime / (_speed * _stepsLeft / StoppingSteps), LongestStep) : StepTime / _speed;

    void Step()
    {
        if (_phase == Phase.Spinning && _targets.TryPeek(out int target) && Wrap(_head + StoppingSteps + 1) == target) (_phase, _stepsLeft) = (Phase.Stopping, StoppingSteps + 1);
        At(_head - _length + 1).SelectNodeExit(WithEffects);
        _head = Wrap(_head + 1);
        At(_head).SelectNodeEnter(WithEffects);
        if (_phase != Phase.Stopping || --_stepsLeft > 0) return;
        _targets.Dequeue();
        (_phase, _selected) = (Phase.Selecting, 0);
        SelectNext();
    }

    void Select()
    {
        if (_selected < _length)
        {
            if (_timer >= NextPrize) SelectNext();
        }
        else if (_targets.Count > 0) _phase = Phase.Spinning;
    }

    void SelectNext()
    {
        _timer = 0;
        At(_head - _selected++).SelectNodeSelect(quiet: false);
        onSelected();
    }

    LotteryUISlotTrainItem At(int cell) => cells[Wrap(cell)];
    int Wrap(int cell) => (cell % cells.Count + cells.Count) % cells.Count;
}
