using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Stops the battle and lets it go on, by the button or the back key.</summary>
sealed class Pause(Button button, Node sheet) : Component
{
    readonly Image _icon = button.Node.Children[0].Get<Image>()!;

    protected override void OnEnable()
    {
        button.Clicked += Toggle;
        Input.Back += Toggle;
    }

    protected override void OnDisable()
    {
        button.Clicked -= Toggle;
        Input.Back -= Toggle;
        Time.Scale = 1;
    }

    void Toggle()
    {
        bool pause = Time.Scale > 0;
        Time.Scale = pause ? 0 : 1;
        sheet.Active = pause;
        _icon.Sprite = Sprites.Get(pause ? "ui/Icon_Play" : "ui/Icon_Pause");
    }
}
