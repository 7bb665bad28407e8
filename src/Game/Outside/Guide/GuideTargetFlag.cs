namespace Brimwold;

/// <summary>On everything that a step may point at: the guide forgets it when it is destroyed.</summary>
public sealed class GuideTargetFlag : Component
{
    /// <summary>The last name under which it was registered.</summary>
    public string TargetKey = "";

    public static GuideTargetFlag? Get(Node? node, string key)
    {
        if (!node.Alive()) return null;
        var flag = node.GetOrAdd<GuideTargetFlag>();
        flag.TargetKey = key;
        return flag;
    }

    /// <summary>Another one may stand there by now.</summary>
    protected override void OnDestroy()
    {
        if (GuideManager.Instance.GetTarget(TargetKey) == Node) GuideManager.Instance.UnregisterTarget(TargetKey);
    }
}
