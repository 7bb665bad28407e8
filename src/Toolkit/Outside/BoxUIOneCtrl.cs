namespace Brimwold;

/// <summary>A chest with its name and what is told of it.</summary>
public sealed class BoxUIOneCtrl : Component
{
    public Text Text_Title = null!, Text_Content = null!;
    public Image Icon = null!;

    public void Init(int boxId)
    {
        Icon.Sprite = SpriteManager.GetBoxUI($"{boxId}");
        Text_Title.Value = MultiLanguageAssistant.GetLanguage($"ItemName_{boxId}");
        Text_Content.Value = MultiLanguageAssistant.GetLanguage($"ItemInfo_{boxId}");
    }
}
