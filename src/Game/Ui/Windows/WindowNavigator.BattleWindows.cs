using Pellack.Framework.Game;

namespace Brimwold;

public static partial class WindowNavigator
{
    /// <summary>The windows of a battle: stick, head-up display and what lies over them.</summary>
    public static class BattleWindows
    {
        /// <summary>Part of the picture, from the top, in which no arrow to a drop may be.</summary>
        public static float GuideTopRatio { get; set; }

        /// <summary>Open windows that stop the battle.</summary>
        public static int BlockingPanelCount { get; set; }

        /// <summary>Named events of the display; null outside of a battle.</summary>
        public static Listener? Listener { get; private set; }
        public static JoystickCtrl? JoystickCtrl { get; private set; }

        public static void OpenBattleWindows()
        {
            (GuideTopRatio, BlockingPanelCount, Listener) = (0, 0, new());
            QevGame.UI.OpenUI(WindowID.Joystick);
            JoystickCtrl = QevGame.UI.TryGetUI(WindowID.Joystick, out var window) ? window as JoystickCtrl : null;
            QevGame.UI.OpenUI(WindowID.InGameBattle);
            ShowBattleOverlays();
        }

        /// <summary>Counts: each is to be closed again.</summary>
        public static void ShowBattleOverlays()
        {
            QevGame.UI.ShowExpBar();
            QevGame.UI.ShowBossHp();
            if (BattleManager.Affixes is { ChallengeId: not 0 }) QevGame.UI.ShowChallengeInfo();
        }

        public static void CloseBattleOverlays()
        {
            QevGame.UI.CloseExpBar();
            QevGame.UI.CloseBossHp();
            if (BattleManager.Affixes is { ChallengeId: not 0 }) QevGame.UI.CloseChallengeInfo();
        }

        public static void CloseBattleWindows()
        {
            QevGame.UI.CloseAllUI();
            Listener?.Clear();
            (Listener, JoystickCtrl) = (null, null);
        }
    }
}
