using Brimwold.Engine;

namespace Brimwold.Arena;

/// <summary>Stops the battle and lets it go on: by its button or the back key.</summary>
/// <param name="sheet">Covers the battle meanwhile.</param>
sealed class Pause(Node sheet) : Component
{
    protected override void Wake() => Get<Button>()!.Clicked += Toggle;
    protected override void OnEnable() => Input.Back += Toggle;

    protected override void OnDisable()
    {
        Input.Back -= Toggle;
        Time.Scale = 1;
    }

    void Toggle()
    {
        bool pause = Time.Scale > 0;
        Time.Scale = pause ? 0 : 1;
        sheet.Active = pause;
        if (Node.Children is [var icon, ..] && icon.Get<Image>() is { } image) image.Sprite = Sprites.Get(pause ? "ui/Icon_Play" : "ui/Icon_Pause");
    }
}
