using System.Text.RegularExpressions;

namespace Brimwold;

/// <summary>A skill that equipment learns with a quality: its numbers shine once it is learned.</summary>
public sealed partial class SkillInfoAttributeOne : Component
{
    static readonly Color Locked = Color.Parse("#8C97D8");

    public Image ImageIcon = null!;
    public Text TextAttr = null!;

    public void Show(int quality, string text, bool unlocked)
    {
        ImageIcon.Sprite = SpriteManager.GetEquipUI($"EquipInfoUI_{(unlocked ? "Unlock" : "Lock")}_{quality}");
        TextAttr.Color = unlocked ? Color.White : Locked;
        TextAttr.Value = unlocked ? Numbers().Replace(text, "<color=#8CF07A>$0</color>") : text;
    }

    [GeneratedRegex("[+0-9%]+")]
    private static partial Regex Numbers();
}
