namespace Brimwold;

/// <summary>Finds what came with the game by a number of the resource tables, and pictures by their atlas. What is missing is null, never an exception.</summary>
public static class ResourceManager
{
    /// <summary>The China edition has some resources of its own.</summary>
    public static string? GetResourcePath(int id)
    {
        if (Main.isCn && CsvAssistant.GetResources_CNCsv().GetRowByKey(id) is { } own) return own.Path;
        if (CsvAssistant.GetResourcesCsv().GetRowByKey(id) is { } row) return row.Path;
        GLog.LogError("资源数据不存在，id:{0}", id);
        return null;
    }

    /// <summary>Only a missing atlas is told, not a missing picture.</summary>
    public static Sprite? GetSprite(string atlasName, string spriteName)
    {
        if (Sprites.Get($"{atlasName}/{spriteName}") is { } sprite) return sprite;
        if (!HasAtlas(atlasName)) GLog.LogError("ResourceManager.GetSprite GetAtlas[Atlas/{0}] try sprite:{1} is not found!", atlasName.ToLowerInvariant(), spriteName);
        return null;
    }

    internal static bool HasAtlas(string name) => Assets.Files?.List("art/" + name.ToLowerInvariant()).Any() == true;
}
