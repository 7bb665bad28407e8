using Pellack.Framework.Core;

namespace Pellack.Framework.Utility.Helper;

public static class DirectoryHelper
{
    public static bool ForceCreateDirectory(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
            return true;
        }
        catch (Exception failure)
        {
            GlogExtension.Error($"创建文件夹异常，路径 - {path}。");
            GlogExtension.Exception(failure);
            return false;
        }
    }

    /// <summary>Removes a folder with all that is in it. What cannot be removed is told and stays. Links go, what they lead to stays.</summary>
    public static void ClearDirectory(string path)
    {
        if (!Directory.Exists(path)) return;
        try
        {
            File.SetAttributes(path, FileAttributes.Normal);
            foreach (var entry in new DirectoryInfo(path).EnumerateFileSystemInfos())
            {
                if (entry is DirectoryInfo { LinkTarget: null }) ClearDirectory(entry.FullName);
                else entry.Delete();
            }
            Directory.Delete(path);
        }
        catch (Exception failure)
        {
            Speaker.Exception("Delete directory failed. " + path);
            GlogExtension.Exception(failure);
        }
    }
}
