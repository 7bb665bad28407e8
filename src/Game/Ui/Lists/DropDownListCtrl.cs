using System.Numerics;
using Pellack.Framework.Game;

namespace Brimwold;

/// <summary>A button that opens a list of options below or above itself.</summary>
public sealed class DropDownListCtrl : Component
{
    public ButtonCtrl ButtonDropDown = null!;

    /// <summary>The frame: closed as large as the button, open as high as all options.</summary>
    public Box DefaultRect = null!;

    /// <summary>Holds the options.</summary>
    public Column LayoutGroup = null!;

    /// <summary>It does not grow beyond this height; the template lets the rest be scrolled.</summary>
    public float Highest = float.PositiveInfinity;

    /// <summary>Told the place of the chosen option in the list.</summary>
    public Action<int>? OnItemClick;

    readonly SimpleSwitch _switch = new(false);
    List<ButtonCtrl> _buttonItemList = [];
    Vector2 _defaultSize;
    Motion? _growing;

    public void Init(List<ButtonCtrl> buttons)
    {
        _switch.IsOn = false;
        _switch.OnStateChange = open =>
        {
            if (open) Show();
            else Hide();
        };
        ButtonDropDown.onClick = _switch.Turn;
        _buttonItemList = buttons;
        for (int i = 0; i < buttons.Count; i++)
        {
            int item = i;
            buttons[i].onClick = () => ClickItem(item);
        }
    }

    public void ClickItem(int item)
    {
        OnItemClick?.Invoke(item);
        _switch.TurnOff();
    }

    public void Show()
    {
        int options = _buttonItemList.Count;
        _growing?.Kill();
        float height = Math.Min(LayoutGroup.Gap.Y * options + _defaultSize.Y * (options + 1), Highest);
        _growing = DefaultRect.SizeTo(new(_defaultSize.X, height), .166f).Unscaled();
    }

    public void Hide()
    {
        _growing?.Kill();
        DefaultRect.Size = _defaultSize;
    }

    protected override void Wake()
    {
        DefaultRect.RebuildNow();
        _defaultSize = DefaultRect.Size;
    }

    protected override void OnEnable()
    {
        _switch.IsOn = false;
        Hide();
    }
}
