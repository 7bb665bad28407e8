/*
 * Loads its text by language key and rearranges it whenever it is shown; either button closes it.
 */
namespace Brimwold;

/// <summary>For which age the game is meant.</summary>
public sealed class LoginAppAgeTip : PopupObject
{
    public Text Detail = null!;
    public ButtonCtrl btn_close = null!, btn_sure = null!;

    protected override void Wake() => btn_close.onClick = btn_sure.onClick = ForceClose;

    protected override void OnEnable()
    {
        Detail.Key = "Page_Age_Text";
        TextDisaplayHelper.RearrangingText(Detail);
    }
}
