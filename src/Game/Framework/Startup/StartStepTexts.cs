namespace Brimwold;

/// <summary>The names of the steps of the start. They are needed before any table is loaded.</summary>
static class StartStepTexts
{
    public static readonly Dictionary<LanguageType, string[]> All = new()
    {
        [LanguageType.ChineseSimplified] = ["正在启动", "正在加载资源", "正在初始化", "正在登录", "正在进入游戏"],
        [LanguageType.ChineseTraditional] = ["正在啟動", "正在加載資源", "正在初始化", "正在登錄", "正在進入遊戲"],
        [LanguageType.English] = ["Starting up", "Loading resources", "Initializing", "Logging in", "Entering the game"],
    };
}
