/*
 * Tests how a price shows its currency and amount, turns red when the player lacks the gold, and
 * finds its usual colour again, also with a colour gradient or on a disabled button. The
 * constructor gives the player 100 gold and keeps the colour of the template's text in _usual as
 * the yardstick. Costs in items use another control and are tested last.
 */
using Qev.UI;

namespace Brimwold.Game.Tests;

public sealed class PriceTests : WidgetTest
{
    static readonly Color Red = new(1, 0, 0);

    readonly GoldTextCtrl _price;
    readonly Color _usual;

    public PriceTests()
    {
        DataCenter.Instance.LoadAll();
        GameDataHub.User.SetGold(100);
        _price = Make<GoldTextCtrl>("Gold");
        _usual = _price.Text.Color;
    }

    [Theory]
    [InlineData(CurrencyType.Gold, 100, false)]
    [InlineData(CurrencyType.Gold, 101, true)]
    [InlineData(CurrencyType.Diamond, 101, false)]
    public void A_price_that_the_player_cannot_pay_in_gold_is_red(CurrencyType currency, int price, bool red)
    {
        _price.SetCurrencyType(currency);
        _price.SetValue(price);
        Assert.Equal(_usual, _price.Text.Color);
        // SetValue alone must not redden the text; the check against the player's gold comes with
        // UseTextRed. 101 is one too many in gold, while the price in diamonds keeps its colour. A
        // new value clears the red.
        _price.UseTextRed();
        Assert.Equal(($"x{price}", red ? Red : _usual), (_price.Text.Value, _price.Text.Color));
        _price.SetValue(1);
        Assert.Equal(_usual, _price.Text.Color);
    }

    [Fact]
    public void Letters_of_two_colours_turn_red_as_a_whole_and_back()
    {
        var gradient = _price.Text.Node.Add<TextColor3Qev>();
        var price = _price.Node.Copy(_price.Node.Parent).Get<GoldTextCtrl>()!;
        var copy = price.Text.Get<TextColor3Qev>()!;
        // The copy is coloured while the node it came from keeps its gradient for comparison. Red
        // must reach both ends of the gradient and the text colour; going back restores the two
        // ends, with white as the text colour.
        price.SetTextRed(true);
        Assert.Equal((Red, Red, Red), (copy.topColor, copy.bottomColor, price.Text.Color));
        price.SetTextRed(false);
        Assert.Equal((gradient.topColor, gradient.bottomColor, Color.White), (copy.topColor, copy.bottomColor, price.Text.Color));
    }

    [Fact]
    public void A_price_on_a_button_that_wakes_switched_off_finds_back_to_its_colour()
    {
        var button = Make<ButtonCtrl>();
        button.Node.Active = false;
        var hidden = new Node("hidden", button.Node.Parent) { Active = false };
        var sleeper = button.Node.Copy(hidden).Get<ButtonCtrl>()!;
        // Switched on itself but below a switched-off parent, so it is not active in the tree
        // until hidden goes on.
        sleeper.Node.Active = true;
        var price = _price.Node.Copy(sleeper.Node).Get<GoldTextCtrl>()!;
        // Black marks the usual colour. The button is disabled before it wakes, and the text then
        // has to be white. Once it is enabled, 5 of 100 gold can be paid, so UseTextRed must give
        // back black and not red.
        price.Text.Color = Color.Black;
        price.SetCurrencyType(CurrencyType.Gold);
        price.SetValue(5);
        sleeper.SetEnable(false);
        hidden.Active = true;
        Assert.Equal(Color.White, price.Text.Color);
        sleeper.SetEnable(true);
        price.UseTextRed();
        Assert.Equal(Color.Black, price.Text.Color);
    }

    [Theory]
    [InlineData(CurrencyType.Power)]
    [InlineData(CurrencyType.TowerCoin)]
    [InlineData(CurrencyType.WorldBossTicket)]
    [InlineData(CurrencyType.PetBoxKey_Thunder)]
    public void Every_currency_has_its_picture(CurrencyType currency)
    {
        _price.SetCurrencyType(currency);
        Assert.NotNull(_price.Image.Sprite);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(5, true, "x 5")]
    [InlineData(12_345, false, "x <color=red>12.3K</color>")]
    public void Costs_in_items_are_short_and_red_when_there_is_not_enough(int count, bool enough, string text)
    {
        var price = Make<Brimwold.UI.PriceCtrl>();
        price.PriceText = price.Node.Add<QevText>();
        // The caller says whether there is enough. The red tag goes round the number alone, and
        // 12,345 is cut to 12.3K.
        price.ShowPrice(4, count, enough);
        Assert.Equal(text, price.PriceText.Value);
    }
}
