using System.Text;
using Pellack.Framework.Core;

namespace Pellack.Framework.Utility.Helper;

/// <summary>Files of text in UTF-8.</summary>
public static class FileHelper
{
    /// <summary>Also while others write into it. Empty when that fails.</summary>
    public static string ShareReadFile(string path)
    {
        try
        {
            using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite), Encoding.UTF8);
            return reader.ReadToEnd();
        }
        catch (Exception failure)
        {
            Speaker.Highlight(failure);
            return "";
        }
    }

    /// <summary>Its lines, or null.</summary>
    public static List<string>? ReadFile(string path)
    {
        try { return [.. File.ReadLines(path)]; }
        catch (Exception failure)
        {
            Speaker.Exception($"读取文件失败： {failure}");
            return null;
        }
    }

    /// <summary>Empty when that fails.</summary>
    public static string ReadFile(FileInfo info)
    {
        try { return Encoding.UTF8.GetString(File.ReadAllBytes(info.FullName)); }
        catch (Exception failure)
        {
            GlogExtension.Exception(failure);
            return "";
        }
    }

    /// <summary>Its text in UTF-8, without the mark at its head.</summary>
    public static byte[] ReadFileToBytes(string path) => Encoding.UTF8.GetBytes(File.ReadAllText(path));

    public static void CreateFile(string path, string content, string fileName)
    {
        DirectoryHelper.ForceCreateDirectory(path);
        File.WriteAllText($"{path.TrimEnd('/').TrimEnd('\\')}/{fileName}", content);
    }

    /// <summary>With the folder, if it held no other file.</summary>
    public static void DeleteFile(string path)
    {
        if (File.Exists(path)) File.Delete(path);
        string? folder = Path.GetDirectoryName(path);
        if (!Directory.Exists(folder) || Directory.EnumerateFiles(folder).Any()) return;
        Directory.Delete(folder);
        DeleteMeta(folder);
    }

    public static void DeleteMeta(string? path)
    {
        if (!string.IsNullOrEmpty(path) && File.Exists(path + ".meta")) File.Delete(path + ".meta");
    }

    /// <summary>With the file that describes it.</summary>
    public static void DeleteEngineFile(string path)
    {
        DeleteMeta(path);
        DeleteFile(path);
    }
}
