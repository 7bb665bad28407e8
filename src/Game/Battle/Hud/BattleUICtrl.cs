using Brimwold.UI;

namespace Brimwold;

/// <summary>What the player sees over every battle.</summary>
public sealed class BattleUICtrl : UIBase
{
    public ButtonCtrl ButtonPause = null!;

    public override void OnInit() => ButtonPause.onClick = Pause;
    public override void OnShow() => QevGame.Event.AddReceiver(EventType.ShowGamePause, OnBackKey);
    public override void OnClose() => QevGame.Event.RemoveReceiver(EventType.ShowGamePause, OnBackKey);

    static void OnBackKey(EventDispatcher.Event evt) => Pause();
    static void Pause() => QevGame.UI.OpenUI(WindowID.InGamePause);
}
