using System.Numerics;

namespace Brimwold;

/// <summary>Explains a material beside its cell. It stays on the screen, while its arrow points at the cell.</summary>
public sealed class EquipScrollInfoCtrl : Component
{
    const float Margin = 80;

    public Box Bg = null!, ImageArrow = null!;
    public Text TextName = null!, TextInfo = null!;

    int _item;

    /// <param name="position">Of the cell, from the middle of the screen.</param>
    public void Init(RewardItemCtrl cell, Vector2 position)
    {
        _item = cell.RewardData!.DropId;
        Node.Active = true;
        OnLanguageChange();
        Bg.AnchoredPosition = Utils.GetValidPositionWithInScreen(position, Bg.Size, 0);
        UIAssistant.SetAnchorPositionX(ImageArrow, position.X);
    }

    public void OnLanguageChange()
    {
        TextName.Value = MultiLanguageAssistant.GetLanguage($"CurrencyName_{_item}");
        TextInfo.Value = MultiLanguageAssistant.GetLanguage($"CurrencyDesc_{_item}");
        Bg.Height = TextInfo.PreferredHeight + Margin;
    }
}
