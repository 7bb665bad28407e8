/*
 * Checks widgets that are built in code, one per test: a follower, a screen transition, texts,
 * prices, a button and words that fade out. Most tests change something, let a number of frames
 * pass with Steps and then read the visible result. The numbers of frames are chosen around the
 * moment at which a widget changes or ends, so a changed duration in a widget will show up here.
 */
namespace Brimwold.Toolkit.Tests;

public sealed class SpareWidgetTests : WidgetTest
{
    [Fact]
    public void A_follower_lies_on_its_target_wherever_that_goes()
    {
        var (target, follower) = (Make("Bar"), Make<RectTransformFollower>());
        (follower.Target, follower.FitSize) = (target.Box, true);
        // The target is moved and resized only after the two are linked, so the follower has to
        // take this up by itself.
        target.Position = new(300, 200, 0);
        target.Box!.Width = 333;
        Steps(2);
        Assert.Equal((target.Position, target.Box.Size), (follower.Node.Position, follower.Node.Box!.Size));
    }

    [Fact]
    public void Tiles_cover_the_screen_and_then_leave_it()
    {
        var tiles = Make<TiledMaskTransition>();
        (tiles.ImageBg1, tiles.ImageBg2) = (new Node("one", tiles.Node).Add<TiledMaskTransitionImage>(), new Node("two", tiles.Node).Add<TiledMaskTransitionImage>());
        tiles.ShowTransition();
        Steps(60);
        // At .5 the transition is halfway and rests there, covering the screen, until
        // HideTransition takes it on to 1.
        Assert.Equal((.5f, .5f), (tiles.ImageBg1.Time, tiles.ImageBg2.Time));
        tiles.HideTransition(.6f);
        Steps(60);
        Assert.Equal((false, 1f), (tiles.ImageBg1.IsOn, tiles.ImageBg2.Time));
    }

    [Fact]
    public void A_text_by_number_follows_the_language_also_while_it_is_hidden()
    {
        // The text for the number comes from the loaded tables, so they must be there first.
        DataCenter.Instance.LoadAll();
        const int free = 214;
        var text = Make<QevTextLanguage>();
        text.Value = "own";
        // No number is set yet, so the text that the label was given stays.
        text.SetContent();
        Assert.Equal("own", text.Value);
        text.m_languageId = free;
        text.SetContent();
        LanguageManager.Instance.SetLanguage(LanguageType.English);
        Assert.Equal("Free", text.Value);
        // A hidden text misses the change of language and has to catch up when it is shown again,
        // with no further call of SetContent.
        text.Node.Active = false;
        LanguageManager.Instance.SetLanguage(LanguageType.ChineseSimplified);
        text.Node.Active = true;
        Assert.Equal("免费", text.Value);
    }

    [Fact]
    public void On_a_button_the_price_is_red_only_while_the_button_is_on()
    {
        DataCenter.Instance.LoadAll();
        GameDataHub.User.SetGold(100);
        var price = Make<GoldTextCtrl>("Gold");
        // The usual colour has to be read before a price of 200 against 100 gold turns the text
        // red.
        var (usual, red) = (price.Text.Color, new Color(1, 0, 0));
        var button = Make<ButtonGoldCtrl>();
        button.mGoldCtrl = price;
        button.SetGold(200);
        Assert.Equal(red, price.Text.Color);
        // Price and gold stay the same here; only the state of the button takes the red away and
        // brings it back.
        button.SetEnable(false);
        Assert.Equal(usual, price.Text.Color);
        button.SetEnable(true);
        Assert.Equal(red, price.Text.Color);
    }

    [Fact]
    public void The_picture_of_a_price_can_stand_behind_it()
    {
        var price = Make<GoldTextCtrl>("Gold");
        (price.bIconFront, price.Interval) = (false, 30);
        price.SetValue(200);
        Steps(2);
        var (text, picture) = (price.Text.Node, price.Image.Node);
        // Between the two centres lie half of each width and the interval of 30. The sign shows
        // that the picture is on the right.
        Assert.Equal((text.Box!.Width + picture.Box!.Width) / 2 + 30, picture.Position.X - text.Position.X, .01f);
    }

    [Fact]
    public void A_button_gives_its_letters_back_the_colour_that_they_got_last()
    {
        var text = new QevText { Color = Color.Black };
        var button = Make<ButtonCtrl>(text);
        text.Color = new(1, 0, 0);
        // Makes the button remember the red of this moment. Without this call it would know only
        // the black it was made with, and the last check would fail.
        button.UpdateTextsColor();
        button.SetTextsColor(gray: true);
        Assert.Equal(Color.White, text.Color);
        button.SetGray(false);
        Assert.Equal(new(1, 0, 0), text.Color);
    }

    [Fact]
    public void A_word_bursts_and_is_gone()
    {
        QevGame.Pool.RegisterLRUObjectPool(PoolId.Effect, static _ => null, 0, 1);
        var word = new Node("40001", QevGame.Node.GetEffectParent()).Add(new SpecialHittedTextCtrl { Text_value = new() });
        word.Node.Add(word.Text_value);
        word.Node.Add<Box>();
        // The size loses its fraction, so 40.7 becomes 40.
        word.Init(default, "Bonk", Color.White, 40.7f);
        // By now the burst is over and the scale is back at 1; ten frames later the word is gone.
        Steps(20);
        Assert.Equal((1, 40), (word.Node.LocalScale.X, word.Text_value.Px));
        Steps(10);
        Assert.False(word.IsOn);
    }

    [Fact]
    public void A_word_over_somebody_drifts_off_and_is_gone()
    {
        QevGame.Pool.RegisterLRUObjectPool(PoolId.Effect, static _ => null, 0, 1);
        var word = new Node("40002", QevGame.Node.GetEffectParent()).Add(new AttackersEffectCtrl { Text_Value = new(), curve_pos = new([new(0, 0), new(1, 100)]) });
        word.Node.Add(word.Text_Value);
        var box = word.Node.Add<Box>();
        word.Init(default, "Bonk");
        // Read after Init, which places the word, so that only the drift is measured.
        float begun = box.AnchoredPosition.Y;
        Steps(30);
        Assert.InRange(box.AnchoredPosition.Y - begun, 155, 170);
        Steps(35);
        Assert.False(word.IsOn);
    }

    [Fact]
    public void A_card_with_a_tip_asks_to_be_taken_away_until_somebody_does()
    {
        // The node stays inactive until the card has all its fields, so nothing in it starts
        // before they are set.
        var node = new Node("Tip") { Active = false };
        int asked = 0;
        var card = node.Add(new TipsCtrl { ani = node.Add<Animator>(), Text_Name = new(), Text_Info = new(), onFinish = _ => asked++ });
        node.Active = true;
        card.Init("Tip", "Sleep well");
        Steps(178);
        Assert.Equal(0, asked);
        Steps(4);
        // The request is repeated in each frame until the card is removed. The range leaves room
        // for the exact frame in which its time runs out.
        Assert.InRange(asked, 2, 4);
        // Ends the requests, which nobody else here would do.
        node.Destroy();
    }
}
