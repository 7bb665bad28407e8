namespace Brimwold;

/// <summary>Which figure shows a monster.</summary>
public static class MonsterFigures
{
    /// <summary>By its name below rigs/. Null for one of the crowd, which is drawn from the frames of a sheet.</summary>
    internal static string? GetOwn(EntityRow monster) => monster.SpinId > 0 ? GetFile(monster.SpinId) : monster.ControllerId switch
    {
        30002 or 30029 => "crawler",
        30014 or 30022 => "bull",
        _ => null,
    };

    public static void Show(Rig rig, EntityRow monster)
    {
        rig.Figure = GetOwn(monster) ?? GetFile(monster.MatResourceId) ?? "";
        // Those who share a figure have a skin each.
        string skin = $"{monster.ID}";
        rig.Skin = rig.HasSkin(skin) ? skin : null;
    }

    static string? GetFile(int resource) => Path.GetFileName(ResourceManager.GetResourcePath(resource));
}
