namespace Brimwold;

/// <summary>The chapter that is chosen on the main screen.</summary>
public static class ChapterRules
{
    public static void SetSelectedMission(int id) => GameDataHub.User.Chapter.SetSelectedMission(id);
    public static int GetSelectedMission() => GameDataHub.User.Chapter.GetSelectedMission();
}
