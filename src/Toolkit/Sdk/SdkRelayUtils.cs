using System.Text;

namespace Brimwold;

/// <summary>Small tools of the platform's services. They tell what fails and go on.</summary>
public static class SdkRelayUtils
{
    /// <param name="isReplace">Nothing of the old text stays.</param>
    public static void WriteFileString(string path, string info, bool isReplace)
    {
        if (isReplace) File.WriteAllText(path, info, Encoding.UTF8);
        else File.AppendAllText(path, info, Encoding.UTF8);
    }

    /// <summary>Empty when it cannot be read.</summary>
    public static string GetFileString(string path)
    {
        try { return File.ReadAllText(path, Encoding.UTF8); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            HLog.LogError($"FileUtils.GetXmlFileString path : ..... get info failed. path:{path} {e.Message}");
            return "";
        }
    }
}
