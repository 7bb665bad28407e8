/*
 * Checks the foldable list of buttons at the side of the screen: its size, its folding, its red
 * dot and the order of its buttons. The constructor builds the node tree by hand and wires the
 * list to its button group before Release. Show adds buttons with rising priorities, then calls
 * Init and Refresh; a test that changes a button's priority or presence calls Refresh again to
 * have it applied.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class SideButtonTests : GameTest
{
    readonly Brimwold.UI.DropDownListCtrl _list;
    readonly MainUIButtonCtrl _buttons;

    public SideButtonTests()
    {
        var screen = new Node("screen");
        screen.Add<Box>();
        screen.Add<Canvas>().Order = 20;
        var node = Node.Asleep("side");
        node.Add<Box>();
        _list = node.Add<Brimwold.UI.DropDownListCtrl>();
        _list.BGLight = Child(node);
        _list.RenderPart = Child(node);
        _list.DropDownListBg = Child(_list.RenderPart).Box!;
        _list.Scroll = Child(_list.DropDownListBg.Node).Add<ScrollView>();
        var content = Child(_list.Scroll.Node);
        _list.Scroll.Content = content.Box;
        _list.mainUIButtonCtrl = _buttons = content.Add<MainUIButtonCtrl>();
        (_buttons.ItemSize, _buttons.Spacing, _buttons.Padding, _buttons.Alignment) = (new(128, 124), new(8), new(8, 8, 0, 0), 1);
        _list.ArrowButton = Child(node).Add<ButtonCtrl>();
        _list.ArrowImage = Child(node).Add<Image>();
        _list.RedDotCtrl = Child(node).Add<RedNodeCtrl>();
        node.Release(screen);
    }

    [Theory]
    [InlineData(1, 136, 136, 132)]
    [InlineData(5, 136, 136, 660)]
    [InlineData(7, 272, 272, 660)]
    [InlineData(11, 272, 408, 660)]
    public void IsAsLargeAsItsButtons(int count, float width, float content, float height)
    {
        // A button takes 128 + 8 by 124 + 8, that is 136 by 132, and a column holds five: 5 * 132
        // = 660. Seven need two columns, 272; eleven need three, 408, of which the view shows two.
        Show(count);
        Assert.Equal(new Vector2(width, height), _list.Scroll.Node.Box!.Size);
        Assert.Equal(new Vector2(content, height), _list.Scroll.Content!.Size);
        // The constructor gives RenderPart no canvas; the list adds one, two above the screen's
        // 20.
        Assert.Equal(22, _list.RenderPart.Get<Canvas>()!.Order);
    }

    [Fact]
    public void FoldsAndRemembersIt()
    {
        Show(3).HasRedDot = true;
        // A button has a dot, but the list's own dot stays off as long as the list is open.
        Assert.False(_list.RedDotCtrl.Node.Active);
        _list.ArrowButton.onClick!();
        // Folded, the height of one button remains.
        Assert.Equal(132, _list.Scroll.Node.Box!.Height);
        Assert.True(_list.RedDotCtrl.Node.Active);
        Assert.False(_list.Scroll.Enabled);
        // The result must be true as well, since a missing entry could also leave 0 in stored.
        Assert.True(PlayerPrefsManager.Instance.TryGetDropDownSelection(0, out int stored));
        Assert.Equal(0, stored);
        _list.ArrowButton.onClick();
        Assert.False(_list.RedDotCtrl.Node.Active);
        Assert.Equal(180, Math.Abs(_list.ArrowImage.Node.LocalTurn), .01f);
    }

    [Fact]
    public void StaysOpenWithOneButtonAndHidesWithNone()
    {
        var only = Show(1);
        // With one button there is nothing to fold, so the click must not change the kind of list,
        // and the arrow is hidden.
        _list.ArrowButton.onClick!();
        Assert.Equal((DropDownType.eMultiple, false), (_list.GetDropDownType(), _list.ArrowButton.Node.Active));
        only.IsThere = false;
        _list.Refresh();
        Assert.False(_list.Node.Active);
    }

    [Fact]
    public void PlacesButtonsByPriorityInColumns()
    {
        Show(7);
        _buttons.m_buttons.Reverse();
        // After the reversal the last entry is the one with priority 0. As 9 it stays last, while
        // the others have to be turned round.
        _buttons.m_buttons[6].ShowPriority = 9;
        _list.Refresh();
        Assert.Equal([1, 2, 3, 4, 5, 6, 9], _buttons.m_buttons.Select(b => b.ShowPriority));
        Assert.Equal([new(0, -8), new(0, -140)], _buttons.m_buttons.Take(2).Select(b => b.Node.Box!.AnchoredPosition));
        // The sixth button opens the second column: 136 to the right and at the top again.
        Assert.Equal(new Vector2(136, -8), _buttons.m_buttons[5].Node.Box!.AnchoredPosition);
    }

    /// <returns>The first one.</returns>
    SideButton Show(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var button = Child(_buttons.Node).Add<SideButton>();
            button.Node.Box!.At(Align.TopLeft).Size = new(128, 124);
            button.ShowPriority = i;
            _buttons.m_buttons.Add(button);
        }
        _list.Init();
        _list.Refresh();
        // Refresh has sorted by priority, so this is the button with 0.
        return (SideButton)_buttons.m_buttons[0];
    }

    static Node Child(Node parent)
    {
        var node = new Node("part", parent);
        node.Add<Box>();
        return node;
    }

    sealed class SideButton : MainUIButtonBase
    {
        public bool IsThere = true, HasRedDot;

        public override void Init() { }
        public override void DeInit() { }
        public override bool IsShow() => IsThere;
        public override bool IsShowRedDot() => HasRedDot;
    }
}
