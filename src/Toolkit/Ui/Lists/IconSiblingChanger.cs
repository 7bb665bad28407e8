namespace Brimwold;

/// <summary>Brings one of several pictures that overlap to the front.</summary>
public sealed class IconSiblingChanger : Component
{
    public List<Node> TransList = [];

    /// <param name="i">One that does not exist brings all to the front, in their order.</param>
    public void SetAsFront(int i)
    {
        if (i >= 0 && i < TransList.Count) TransList[i].MoveLast();
        else foreach (var node in TransList) node.MoveLast();
    }
}
