namespace Brimwold.UI;

/// <summary>One heart of a row with which the player rates something.</summary>
public sealed class HeartItemCtrl : Component
{
    public Image Heart_Icon = null!;
    public ButtonCtrl Button_Heart = null!;

    /// <summary>Hears the place of the heart in its row.</summary>
    public Action<int>? OnHeartClick;

    public void Init(int index) => Button_Heart.onClick = () => OnHeartClick?.Invoke(index);

    public void SetIcon(bool on) => Heart_Icon.Node.Active = on;
}
