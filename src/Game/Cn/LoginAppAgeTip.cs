/*
 * Shows the age notice until either button switches its node off; the detail text is set and
 * rearranged anew whenever it is enabled.
 */
namespace Brimwold;

/// <summary>For which age the game is meant.</summary>
public sealed partial class LoginAppAgeTip : Component
{
    public Text Tittle = null!, Detail = null!;
    public ButtonCtrl btn_close = null!, btn_sure = null!;

    protected override void Wake()
    {
        Tittle.Key = "Page_Age_Title";
        btn_close.onClick = btn_sure.onClick = () => Node.Active = false;
    }

    protected override void OnEnable()
    {
        Detail.Key = "Page_Age_Text";
        TextDisaplayHelper.RearrangingText(Detail);
    }
}
