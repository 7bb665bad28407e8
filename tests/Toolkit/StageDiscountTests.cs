/*
 * Checks the paged row of discount cards and the star that twinkles on it. The first test builds
 * the screen by hand, lets ShopStageDiscount fill the content with copies of one card, and turns
 * the pages with the two buttons. Each button shows only while there is a page on its side.
 */
using Brimwold.UI;

namespace Brimwold.Game.Tests;

[Collection("Game")]
public sealed class StageDiscountTests : GameTest
{
    const float CardWidth = 720;

    [Fact]
    public void The_player_turns_from_card_to_card()
    {
        var screen = new Node("screen");
        screen.Add<Box>().Size = new(CardWidth, 400);
        var content = Put("content", screen);
        content.Box!.At(Align.TopLeft);
        var grid = content.Add<Grid>();
        grid.Cell = new(CardWidth, 400);
        var view = screen.Add(new PageScroll { Horizontal = true, Vertical = false, Content = content.Box });
        var card = Put("card", screen).Add<ShopOneStageDiscount>();
        // This card is only the pattern for the copies, so it must not show itself.
        card.Node.Active = false;
        ButtonCtrl left = Put("left", screen).Add<ButtonCtrl>(), right = Put("right", screen).Add<ButtonCtrl>();
        screen.Add(new ShopStageDiscount { item = card, mScrollRect = view, left_Button = left, right_Button = right });
        Steps(60);
        Assert.Equal((4, false, true), (content.ChildCount, left.Node.Active, right.Node.Active));
        for (int page = 1; page <= 3; page++)
        {
            right.onClick!();
            Steps(3);
            // Each page moves the content one card to the left, so page 3 is at -3 * 720 = -2160.
            // That is the last of the four cards, and the right button goes away.
            Assert.Equal((-page * CardWidth, true, page < 3), (view.Content!.AnchoredPosition.X, left.Node.Active, right.Node.Active));
        }
        left.onClick!();
        Steps(3);
        Assert.Equal(-2 * CardWidth, view.Content!.AnchoredPosition.X);
    }

    [Fact]
    public void A_star_twinkles_from_its_time_on()
    {
        var star = new Node("star");
        star.Add(new ShopUI_Discount_StarCtrl { delaytime_min = 1, delaytime_max = 0 });
        // The delay is not over after 50 frames, so the star still has no size. After 110 it is
        // past half its size and after 170 it is below half again.
        Steps(50);
        Assert.Equal(0, star.LocalScale.X);
        Steps(60);
        Assert.InRange(star.LocalScale.X, .5f, 1);
        Steps(60);
        Assert.InRange(star.LocalScale.X, 0, .5f);
        star.Destroy();
        // Frames after the end show that the running animation does not reach for the destroyed
        // star.
        Steps(60);
        Assert.DoesNotContain(Logged, static entry => entry.Kind >= LogKind.Error);
    }

    static Node Put(string name, Node parent)
    {
        var node = new Node(name, parent);
        node.Add<Box>();
        return node;
    }
}
