namespace Brimwold;

/// <summary>A button of the game: templates get it wherever they ask for a button.</summary>
public partial class ButtonCtrl : Button
{
    /// <summary>What a click does; whoever shows the button sets it.</summary>
    public Action? onClick;

    protected override void OnClick()
    {
        base.OnClick();
        onClick?.Invoke();
    }
}
