namespace Brimwold;

public static partial class GameUtils
{
    public static class Tips
    {
        /// <summary>Shows a text over all windows for a moment.</summary>
        /// <param name="logType">How the log tells it.</param>
        public static void ShowTipsInfo(string tipInfo, TipsLogType logType)
        {
            QevGame.Event.PushEvent(EventType.Tips_ShowString, tipInfo);
            string line = "Tips == " + tipInfo;
            if (logType == TipsLogType.eInfo) GLog.Log(line);
            else if (logType == TipsLogType.eWarning) GLog.LogWarning(line);
            else if (logType == TipsLogType.eError) GLog.LogError(line);
        }
    }
}
