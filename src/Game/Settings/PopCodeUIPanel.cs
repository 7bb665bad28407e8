using Brimwold.UI;

namespace Brimwold;

/// <summary>Takes a gift code. No service checks it, and the answer says so.</summary>
public sealed class PopCodeUIPanel : UIBase
{
    public ButtonCtrl ButtonSure = null!, ButtonCancel = null!;

    public override void OnInit()
    {
        ButtonSure.onClick = OnButtonSure;
        ButtonCancel.onClick = CloseSelf;
    }

    void OnButtonSure()
    {
        QevGame.Event.PushEvent(EventType.Tips_ShowString, MultiLanguageAssistant.GetLanguage("Tips_GetCodeReward"));
        CloseSelf();
    }
}
