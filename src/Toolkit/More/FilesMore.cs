/*
 * Adds short forms for files, JSON, encrypted settings and digests to classes that exist
 * elsewhere. Typed settings are turned into text before SetString stores them, and come back
 * through Get with Decrypt. JSON goes through the one shared Json.Format, so what is written and
 * what is merged follow the same rules. Failures of JSON are logged and answered with an empty or
 * default value, so callers have to check the result and not wait for an exception.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Pellack.Framework.Utility.Crypto;
using Quarn;
using Quarn.Tool;

namespace Brimwold;

/// <summary>More of files, their forms, and encrypted settings.</summary>
[SuppressMessage("Security", "CA5351", Justification = "The services ask for this digest")]
public static class FilesMore
{
    extension(FileUtils)
    {
        // The folder that holds LocalPath, not LocalPath itself: for a/b it is a. A separator at
        // the end changes that, since a/b/ gives a/b.
        public static string GetDataFolder() => Path.GetDirectoryName(FileUtils.LocalPath)!;

        /// <summary>As <see cref="FileUtils.WriteFileString"/>, with the end of a line behind it.</summary>
        public static void CreateWriteFile(string path, string info, bool isRelace) => FileUtils.WriteFileString(path, info + "\n", isRelace);

        /// <summary>Empty when that fails.</summary>
        public static string SerializeObject<T>(T obj)
        {
            try { return JsonSerializer.Serialize(obj, Json.Format); }
            catch (Exception e) when (e is JsonException or NotSupportedException)
            {
                GLog.LogError("FileUtils.SerializeObject {0}", e);
                return "";
            }
        }

        public static T? DeserializeObject<T>(string text)
        {
            // Damaged text gives default, which for an int is 0 and looks like a stored 0. A null
            // text is not caught here and throws.
            try { return JsonSerializer.Deserialize<T>(text, Json.Format); }
            catch (Exception e) when (e is JsonException or NotSupportedException)
            {
                GLog.LogError("FileUtils.DeserializeObject string:{0} .... error", text);
                return default;
            }
        }

        /// <summary>Empty when the text is damaged.</summary>
        public static string DesDecrypt(string value, bool encrypt) => encrypt ? TextCipher.Decrypt(value) : value;

        // The path counts from LocalPath, whereas DeleteFile wants the full one.
        public static bool IsExistFile(string path) => File.Exists($"{FileUtils.LocalPath}/{path}");

        public static void DeleteFile(string fullpath)
        {
            // File.Delete is silent about a missing file but throws when the folder is missing;
            // the check covers both.
            if (File.Exists(fullpath)) File.Delete(fullpath);
        }

        public static void DeleteFile(string path, string name) => FileUtils.DeleteFile($"{path}/{name}");
    }

    extension(PlayerPrefsEncrypt)
    {
        public static uint GetUInt(string key, uint missing = 0) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        public static float GetFloat(string key, float missing = 0) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        public static bool GetBool(string key, bool missing = false) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        // Keeps seven significant digits: 0.123456789f is stored as 0.1234568. The invariant
        // culture writes a point in every language of the system.
        public static void SetFloat(string key, float value) => PlayerPrefsEncrypt.SetString(key, value.ToString("G7", CultureInfo.InvariantCulture));
        public static void SetBool(string key, bool value) => PlayerPrefsEncrypt.SetString(key, value.ToString());
        public static void SetUInt(string key, uint value) => PlayerPrefsEncrypt.SetString(key, value.ToString(CultureInfo.InvariantCulture));

        /// <summary>All settings, also those that are not encrypted.</summary>
        public static void DeleteAll() => Prefs.DeleteAll();
        public static void Save() => Prefs.SaveNow();

        /// <param name="bit">32 for the whole digest, 16 for its middle; empty for anything else.</param>
        public static string MD5Encrypt(string password, int bit)
        {
            // .NET knows GB2312 only after this registration, and GetEncoding would throw without
            // it. Registering again does no harm.
            Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);
            string digest = Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.GetEncoding("GB2312").GetBytes(password)));
            // The digest has 32 characters; 8..24 takes those at index 8 to 23, which makes 16.
            return bit == 32 ? digest : bit == 16 ? digest[8..24] : "";
        }
    }

    extension(PellackCrypto)
    {
        // Upper and lower case hex digits count as equal; a null md5 gives false.
        public static bool MD5Verify(string input, string md5) => PellackCrypto.MD5Encode(input).Equals(md5, StringComparison.OrdinalIgnoreCase);
    }

    extension(DataConvert)
    {
        public static T? FromJsonNoLog<T>(string? pJson) => Utils.DeserializeObject<T>(pJson);

        /// <summary>Changes only the members that the text names.</summary>
        public static void MergeFromJson(object tarObj, string? pJson)
        {
            // Nothing to merge, so the object stays as it is and nothing is logged.
            if (string.IsNullOrEmpty(pJson)) return;
            try
            {
                // Before anything was written or read, the format knows no types.
                Json.Format.MakeReadOnly(populateMissingResolver: true);
                // Taken from the object's own type at run time, so members of a derived class
                // count too. Those without a setter are passed over below, as are unknown names.
                var members = Json.Format.GetTypeInfo(tarObj.GetType()).Properties;
                // Members are set one after the other. If the third value does not fit its type,
                // the first two stay changed and the rest are skipped. Text that is no JSON object
                // ends in the log too.
                foreach (var (name, value) in JsonNode.Parse(pJson)!.AsObject())
                    if (members.FirstOrDefault(m => m.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { Set: { } set } member)
                        set(tarObj, value.Deserialize(member.PropertyType, Json.Format));
            }
            catch (Exception e) { QuarnLog.LogException(DataConvert.Tag, "BaseData+FromJson:Json = " + pJson, e); }
        }
    }

    extension(Qev.Bson)
    {
        /// <summary>From now on records may hold <see cref="Color32"/> and <see cref="Bounds"/>.</summary>
        public static void LearnMore()
        {
            Qev.Bson.Learn<Color32>(22, "color32");
            Qev.Bson.Learn<Bounds>(24, "bounds");
        }
    }
}
