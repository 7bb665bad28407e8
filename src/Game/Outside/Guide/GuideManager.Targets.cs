namespace Brimwold;

// What steps may point at, while it is on the screen.
public sealed partial class GuideManager
{
    readonly Dictionary<string, Node> _targets = [];

    /// <summary>Only what a step that is still to come points at is remembered.</summary>
    public void RegisterTarget(string name, Node? target)
    {
        if (name == "" || !target.Alive() || !_data.IfNeedGuideTarget(name)) return;
        _targets[name] = target;
        GuideTargetFlag.Get(target, name);
    }

    public void UnregisterTarget(string name) => _targets.Remove(name);

    public Node? GetTarget(string name) => _targets.GetValueOrDefault(name);
}
