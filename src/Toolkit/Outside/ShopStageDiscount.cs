using System.Globalization;
using System.Numerics;

namespace Brimwold.UI;

/// <summary>Cards with reduced packages, side by side; the player turns them like pages. What they offer is up to the shop that has some.</summary>
public sealed class ShopStageDiscount : Component
{
    const int Cards = 4;

    /// <summary>How far the first or last card may be off before there is a way back to it.</summary>
    const float Margin = 50;

    public ShopOneStageDiscount item = null!;
    public PageScroll mScrollRect = null!;
    public ButtonCtrl left_Button = null!, right_Button = null!;

    float _width;

    float Place => -mScrollRect.Content!.AnchoredPosition.X;

    protected override void Wake()
    {
        var grid = mScrollRect.Content!.Get<Grid>()!;
        _width = grid.Cell.X;
        for (int i = 0; i < Cards; i++) item.Node.Copy(grid.Node).Active = true;
        mScrollRect.SetWhole(grid, Cards);
        left_Button.onClick = () => Turn(-1);
        right_Button.onClick = () => Turn(1);
    }

    protected override void Update()
    {
        left_Button.Node.Active = !mScrollRect.IsMoving && Place > Margin;
        right_Button.Node.Active = !mScrollRect.IsMoving && Place < _width * (Cards - 1) - Margin;
    }

    void Turn(int by) => mScrollRect.SetPage((int)MathF.Round(Place / _width) + by, smooth: false);
}

/// <summary>A reduced package.</summary>
public sealed class ShopOneStageDiscount : Component
{
    const int FirstPackage = 101;

    static readonly Color[] Lights = [new(1, .894f, .192f, .706f), new(.725f, 1, .431f, .706f), new(.863f, .498f, 1, .706f)];

    public Text Text_Title = null!, Text_New = null!, Text_Value = null!;
    public Image Image_BG = null!, Image_Light = null!;

    /// <summary>Ends with the three digits of the package.</summary>
    public string packageKey = "";

    public void OnLanguageChange()
    {
        int package = packageKey.Length <= 3 ? FirstPackage : int.TryParse(packageKey.AsSpan(^3..), NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;
        int look = (package - FirstPackage) % Lights.Length;
        Image_BG.Sprite = SpriteManager.GetMain($"ShopUI_Discount_BG{look}");
        Image_Light.Color = Lights[Math.Abs(look)];
        Text_Title.Value = MultiLanguageAssistant.GetLanguage($"discount_package_{package}");
        Text_New.Value = MultiLanguageAssistant.GetLanguage($"discount_package_{package}描述");
        Text_Value.Value = MultiLanguageAssistant.GetLanguage("discount_value");
    }
}

/// <summary>Twinkles for ever, from some time on.</summary>
public sealed class ShopUI_Discount_StarCtrl : Component
{
    const float Half = 1, Pause = .33f;

    public float delaytime_min, delaytime_max;

    protected override void Start()
    {
        Node.LocalScale = Vector3.Zero;
        float from = Math.Max(delaytime_min, 0);
        Timers.After(Rand.Float(from, Math.Max(from, delaytime_max)), () =>
        {
            if (Node.Alive()) Twinkle().Loop();
        });
    }

    Sequence Twinkle() => Sequence.Of(Node)
        .Append(Node.ScaleTo(1, Half).Ease(Ease.Linear)).Join(Node.TurnTo(180, Half).Ease(Ease.Linear))
        .Append(Node.ScaleTo(0, Half).Ease(Ease.Linear)).Join(Node.TurnTo(0, Half).Ease(Ease.Linear)).Wait(Pause);
}
