namespace Brimwold;

/// <summary>The glow behind equipment that was combined, in the colour of its quality.</summary>
public sealed class EquipCombineEffectCtrl : Component
{
    public Node effectNode = null!;

    /// <summary>By quality; some have none.</summary>
    public List<Node?> m_effectList = [];

    public void OnShow()
    {
        foreach (var glow in m_effectList) GameTools.SetActiveSafe(glow, false);
        ShowEffect(false);
    }

    /// <summary>Adds the glow of this quality to those that are shown.</summary>
    public void SetQuality(int quality) => GameTools.SetActiveSafe(m_effectList.ElementAtOrDefault(quality), true);

    public void ShowEffect(bool value) => effectNode.Active = value;
}
