using System.Security.Cryptography;
using System.Text;

namespace Brimwold;

/// <summary>
/// The files that the game writes itself, all below one folder. A file may be encrypted: its content, its name and the names of its
/// folders. A relative path joins its parts with "/".
/// </summary>
public static class FileUtils
{
    static string? _localpath;

    /// <summary>Asked for on the main thread first. A run that keeps nothing gets a folder that goes with it.</summary>
    public static string LocalPath => _localpath ??= FindLocalPath();

    public static void Init() => _ = LocalPath;

    /// <summary>Of a file whose name is not encrypted. Its folder is there afterwards; without one the player is told so, and the game ends.</summary>
    public static string GetFullPath(string name)
    {
        try { SafeFile.MakeFolder(LocalPath); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            App.Post(static () => NoteDialog.Show("Disk_Failure", App.Quit));
        }
        return $"{LocalPath}/{name}";
    }

    /// <summary>The same path always gives the same one, so that a file is found again.</summary>
    public static string GetEncrpytPath(string path, bool encrypt) => !encrypt ? path :
        string.Join('/', path.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(part => EncryptName(part, true)));

    public static string GetEncryptFullPath(string path, bool encrypt) => $"{LocalPath}/{GetEncrpytPath(path, encrypt)}";

    public static string EncryptName(string value, bool encrypt) => encrypt ? Encrypt(value, true).Replace('/', 'A') : value;

    public static string Encrypt(string value, bool encrypt) => encrypt ? TextCipher.Encrypt(value) : value;

    /// <summary>After a failure the old file is still there. For any thread.</summary>
    /// <exception cref="IOException">It could not be written.</exception>
    public static void SaveFile(string name, byte[] info, bool encrypt)
    {
        string full = GetEncryptFullPath(name, encrypt);
        SafeFile.ClearWay(full);
        SafeFile.Write(full, encrypt ? Encrypt(info) : info);
    }

    /// <summary>Null when there is no such file; empty when it is encrypted and damaged.</summary>
    /// <exception cref="IOException">An encrypted file is there, but cannot be read.</exception>
    public static byte[]? ReadFile(string path, bool encrypt)
    {
        string full = GetEncryptFullPath(path, encrypt);
        GLog.Log("GetFileBytes path=[{0}]", full);
        if (!Path.Exists(full))
        {
            GLog.Log("GetFileBytes FileInfo file dont exists! " + full);
            return null;
        }
        try
        {
            byte[] bytes = File.ReadAllBytes(full);
            return encrypt ? Decrypt(bytes) : bytes;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GLog.LogError("FileUtils.GetFileBytes FileUtils {0} get info failed.", full);
            if (encrypt) throw;
            return null;
        }
    }

    /// <summary>Empty when there is no such file, or it cannot be read.</summary>
    public static string GetFileString(string path)
    {
        try { return File.Exists(path) ? File.ReadAllText(path) : ""; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GLog.LogError($"FileUtils.GetXmlFileString path : ..... get info failed. path:{path} stack:{e}");
            return "";
        }
    }

    /// <summary>Adds to a file that is there unless it is replaced.</summary>
    public static void WriteFileString(string path, string info, bool isReplace)
    {
        using var file = SafeFile.Create(path, isReplace ? FileMode.Create : FileMode.Append);
        file.Write(Encoding.UTF8.GetBytes(info));
    }

    /// <summary>With everything in it.</summary>
    public static void DeleteDir(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    public static bool IsExistDirectory(string path) => Directory.Exists($"{LocalPath}/{path}");

    static string FindLocalPath()
    {
        string? own = App.Options.DataFolder == null ? Directory.CreateTempSubdirectory("brimwold-").FullName : null;
        App.Stopped += () =>
        {
            _localpath = null;
            if (own != null) DeleteDir(own);
        };
        string path = $"{own ?? App.Options.DataFolder}/Save";
        // A file, or a link to something that is gone.
        if (!Directory.Exists(path)) SafeFile.SetAside(path);
        return path;
    }

    // Encrypted content is a text as well: the bytes in Base64.
    static byte[] Encrypt(byte[] info) =>
        TextCipher.Encrypt(Encoding.ASCII.GetBytes(Convert.ToBase64String(info)), BuildSettings.EncryptKey, BuildSettings.EncryptKey);

    static byte[] Decrypt(byte[] bytes)
    {
        try { return Convert.FromBase64String(Encoding.ASCII.GetString(TextCipher.Decrypt(bytes, BuildSettings.EncryptKey, BuildSettings.EncryptKey))); }
        catch (Exception e) when (e is FormatException or CryptographicException) { return []; }
    }
}
