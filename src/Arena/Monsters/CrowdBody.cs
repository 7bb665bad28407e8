/*
 * Picks a frame of the sheet from the time since the last Walk or Fall: walking loops through the
 * first 8 frames, falling runs once through the rest.
 */
using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>One of hundreds, shown by finished frames.</summary>
sealed class CrowdBody : Body
{
    const int WalkFrames = 8;
    const float WalkTime = .8f, FallTime = .9f;

    readonly SheetFigure _sheet = new();
    float _age;
    bool _falls;

    protected override FigureView Draw()
    {
        _sheet.Sheet = Assets.Load<FrameSheet>("Game/Sheet/" + Kind.Figure);
        return Node.Add(_sheet);
    }

    // Nobody walks in step.
    protected override void Walk() => (_falls, _age) = (false, Rand.Float(0, WalkTime));
    protected override void Fall() => (_falls, _age) = (true, 0);

    protected override void Update()
    {
        base.Update();
        _age += Time.Delta;
        // With 14 frames, 6 belong to the fall: at .45 seconds it shows 8 + 3 = 11, and from .9 on
        // it stays at 13.
        int falling = _sheet.Sheet?.Frames - WalkFrames ?? 0;
        _sheet.Frame = _falls
            ? WalkFrames + Math.Min((int)(_age / FallTime * falling), falling - 1)
            : (int)(_age / WalkTime * WalkFrames) % WalkFrames;
    }
}
