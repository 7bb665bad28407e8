/*
 * Adds to FileUtils the turning of records into JSON and back, and small helpers for files. Both
 * JSON directions use Json.Format, so what one writes the other can read, and both log a failure
 * and return an empty value instead of throwing.
 */
using System.Text.Json;

namespace Brimwold;

/// <summary>Files in the folder of the records, and records as text.</summary>
public static class RecordFiles
{
    extension(FileUtils)
    {
        public static string GetDataFolder() => Path.GetDirectoryName(FileUtils.LocalPath)!;

        /// <summary>As <see cref="FileUtils.WriteFileString"/>, with the end of a line behind it.</summary>
        public static void CreateWriteFile(string path, string info, bool isRelace) => FileUtils.WriteFileString(path, info + "\n", isRelace);

        /// <summary>Empty when that fails.</summary>
        public static string SerializeObject<T>(T obj)
        {
            // Only these two kinds of exception are caught; others reach the caller.
            try { return JsonSerializer.Serialize(obj, Json.Format); }
            catch (Exception e) when (e is JsonException or NotSupportedException)
            {
                GLog.LogError("FileUtils.SerializeObject {0}", e);
                return "";
            }
        }

        public static T? DeserializeObject<T>(string text)
        {
            // After a failure a class gives null and an int gives 0.
            try { return JsonSerializer.Deserialize<T>(text, Json.Format); }
            catch (Exception e) when (e is JsonException or NotSupportedException)
            {
                GLog.LogError("FileUtils.DeserializeObject string:{0} .... error", text);
                return default;
            }
        }

        /// <summary>Empty when the text is damaged.</summary>
        public static string DesDecrypt(string value, bool encrypt) => encrypt ? TextCipher.Decrypt(value) : value;

        // Takes a path relative to LocalPath, whereas DeleteFile wants the full one.
        public static bool IsExistFile(string path) => File.Exists($"{FileUtils.LocalPath}/{path}");

        public static void DeleteFile(string fullpath)
        {
            // File.Delete would throw if the folder itself were missing.
            if (File.Exists(fullpath)) File.Delete(fullpath);
        }

        public static void DeleteFile(string path, string name) => FileUtils.DeleteFile($"{path}/{name}");
    }
}
