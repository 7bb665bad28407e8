namespace Brimwold;

/// <summary>Makes the classes of the game known to the templates of its windows.</summary>
public static class GameTemplates
{
    public static void Register()
    {
        TemplateTypes.Add(typeof(GameTemplates).Assembly);
        TemplateTypes.Use<Button, ButtonCtrl>();
        TemplateTypes.Use<Text, QevText>();
        TemplateTypes.Use<Image, QevImage>();
    }
}
