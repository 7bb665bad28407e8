namespace Brimwold;

/// <summary>The badge with the level of equipment in a <see cref="UIItem"/>.</summary>
public sealed class UIItemEquip : Component
{
    public Text Text_Level = null!;

    public void SetLevel(int level) => Text_Level.Value = $"Lv.{level}";
}
