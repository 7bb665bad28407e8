/*
 * Gives PlayerPrefsEncrypt more kinds of values: a setter turns the value into text for SetString,
 * and a getter hands Decrypt to Get, which returns the value. Numbers are written in the invariant
 * culture, so the text does not depend on the language of the device. DeleteAll and Save go
 * straight to Prefs.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Brimwold;

/// <summary>More kinds of encrypted settings, and their digests.</summary>
[SuppressMessage("Security", "CA5351", Justification = "The services ask for this digest")]
public static class EncryptedSettings
{
    extension(PlayerPrefsEncrypt)
    {
        public static uint GetUInt(string key, uint missing = 0) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        public static float GetFloat(string key, float missing = 0) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        public static bool GetBool(string key, bool missing = false) => PlayerPrefsEncrypt.Get(key, missing, PlayerPrefsEncrypt.Decrypt);
        // Seven digits are kept, so large or fine values come back rounded: 16777216 is stored as
        // 1.677722E+07.
        public static void SetFloat(string key, float value) => PlayerPrefsEncrypt.SetString(key, value.ToString("G7", CultureInfo.InvariantCulture));
        public static void SetBool(string key, bool value) => PlayerPrefsEncrypt.SetString(key, value.ToString());
        public static void SetUInt(string key, uint value) => PlayerPrefsEncrypt.SetString(key, value.ToString(CultureInfo.InvariantCulture));

        /// <summary>All settings, also those that are not encrypted.</summary>
        public static void DeleteAll() => Prefs.DeleteAll();
        public static void Save() => Prefs.SaveNow();

        /// <param name="bit">32 for the whole digest, 16 for its middle; empty for anything else.</param>
        public static string MD5Encrypt(string password, int bit)
        {
            // .NET does not know GB2312 until this provider is registered, and GetEncoding would
            // throw; registering it again changes nothing.
            Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);
            string digest = Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.GetEncoding("GB2312").GetBytes(password)));
            return bit == 32 ? digest : bit == 16 ? digest[8..24] : "";
        }
    }
}
