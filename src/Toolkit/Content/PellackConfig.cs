/*
 * Works out the folders of tables and generated code from the folder of the running program, once,
 * when the class is first used. The fields build on one another in the order they are written, so
 * each must stand below those it uses.
 */
namespace Pellack.Framework;

/// <summary>Folders of the tools that make tables.</summary>
public static class PellackConfig
{
    public const int DesignWidth = 1334, DesignHeight = 750;
    public const float CanvasMatch = 0;

    /// <summary>
    /// Without a separator at its end, because the paths below add their own.
    /// </summary>
    static readonly string DataFolder = Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory);

    /// <summary>
    /// With the program in /app/game, GameDataPath is /app/GameData/. Check for a closing slash
    /// before appending, as only some have one.
    /// </summary>
    public static readonly string
        GameDataPath = Path.GetFullPath(DataFolder + "/..").Replace('\\', '/') + "/GameData/",
        ConfigPath = GameDataPath + "Configs/",
        CsvConfigFullName = ConfigPath + "CsvConfig.json",
        ExcelPath = GameDataPath + "ExcelData",
        CsvPath = GameDataPath + "Csv/",
        DynamicCsvPath = CsvPath + "DynamicCsv",
        ConstCsvPath = CsvPath + "ConstCsv",
        BytesPath = DataFolder + "/Resources/",
        DynamicBytesDirectory = "CsvData/DynamicCsv",
        DynamicBytesPath = BytesPath + DynamicBytesDirectory,
        ConstBytesDirectory = "CsvData/ConstCsv",
        ConstBytesPath = BytesPath + ConstBytesDirectory,
        GenerateCsPath = DataFolder + "/Scripts/Csv/Generate",
        ConstantCsPath = DataFolder + "/Scripts/Csv/Constant",
        AssistantCsPath = DataFolder + "/Scripts/Csv/Assistant",
        StatsCsPath = DataFolder + "/Scripts/Csv/Stats";
}
