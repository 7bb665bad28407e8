namespace Brimwold;

/// <summary>The lamps round the prize wheel: every other one is lit, in turns, also while the battle is paused.</summary>
public sealed class LotteryUISlotLight : Component
{
    /// <summary>Each with the states 1, lit, and 2, dark.</summary>
    public List<Animator> Lights = [];

    float _timer, _interval = .5f;
    int _lightIdx;

    public void Show()
    {
        Node.Active = true;
        (_timer, _lightIdx) = (0, 0);
        Flash();
    }

    public void Hide() => Node.Active = false;

    protected override void Update()
    {
        _timer += Time.UnscaledDelta;
        if (_timer < _interval) return;
        _timer = 0;
        Flash();
    }

    void Flash()
    {
        for (int i = 0; i < Lights.Count; i++) Lights[i].Play(i % 2 == _lightIdx ? "1" : "2");
        _lightIdx = 1 - _lightIdx;
    }
}
