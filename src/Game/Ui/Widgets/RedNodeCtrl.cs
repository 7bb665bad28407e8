namespace Brimwold.UI;

/// <summary>
/// The place of a red dot on a button: something waits there. Screens say of what kind it is and how much waits; the badge is made
/// when it is first seen.
/// </summary>
public sealed class RedNodeCtrl : Component
{
    internal RedNodeOneCtrl? _badge;
    RedNodeType _type;

    /// <summary>How much waits; below 1 the dot is hidden.</summary>
    [NotKept] public int Value { get; set { field = value; Show(); } }

    public void SetType(RedNodeType type)
    {
        _type = type;
        Show();
    }

    void Show()
    {
        if (Node.Find("child") is not { } child) return;
        child.Active = Value > 0;
        if (!child.Active) return;
        if (!_badge.Alive()) _badge = UIResourceCreator.CreateFromTemplate("UI/Common/RedNodeOne", child)?.Get<RedNodeOneCtrl>();
        _badge?.Show(_type, Value);
    }
}
