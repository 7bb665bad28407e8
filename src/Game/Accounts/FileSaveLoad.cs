/*
 * Keeps the signed-in account and the account history as JSON, sealed with AES-GCM, in one file
 * each. Saving runs from the object through the serializer and Encrypt to the disk, and loading
 * runs back through Decrypt. Both take their key from GetKey, which makes and stores one when it
 * finds none of the right length. The errors that Save and Load catch end in the log, so the
 * caller sees a null or an unsaved file and no exception.
 */
using System.Security.Cryptography;
using System.Text.Json;

namespace Quarn.CNUser;

/// <summary>
/// The files of the accounts. They hold what proves who the player is, so they are encrypted with a key that each installation makes for
/// itself and that only the user of the computer may read.
/// </summary>
public static class FileSaveLoad
{
    const string AccountFile = "user", HistoryFile = "userHistory", KeyFile = "userKey";
    /// <summary>
    /// In bytes. Other nonce or tag lengths would move the parts within the files already on the
    /// disk, and another key length would make GetKey replace the stored key.
    /// </summary>
    const int KeyLength = 32, NonceLength = 12, TagLength = 16;

    /// <summary>
    /// Tells only that the file is there; LoadHistory may still return null when it cannot be
    /// decrypted or parsed.
    /// </summary>
    public static bool HasAccountHistory => HasSave(FileUtils.GetFullPath(HistoryFile));

    /// <summary>Null deletes the file.</summary>
    public static void SaveAccount(UserAccount? account) => Save(AccountFile, account);

    /// <summary>Null when there is none, or it cannot be read.</summary>
    public static UserAccount? LoadAccount() => Load<UserAccount>(AccountFile);

    public static void SaveHistory(UserAccountHistory? accountHistory) => Save(HistoryFile, accountHistory);
    public static UserAccountHistory? LoadHistory() => Load<UserAccountHistory>(HistoryFile);

    public static bool HasSave(string filepath) => File.Exists(filepath);

    static void Save<T>(string name, T? content) where T : class
    {
        string path = FileUtils.GetFullPath(name);
        try
        {
            SafeFile.ClearWay(path);
            if (content == null) File.Delete(path);
            else SafeFile.Write(path, Encrypt(JsonSerializer.SerializeToUtf8Bytes(content, Json.Format)), lasting: false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { SdkRelayLog.LogError($"{path} cannot be written: {e.Message}"); }
    }

    static T? Load<T>(string name) where T : class
    {
        string path = FileUtils.GetFullPath(name);
        if (!File.Exists(path)) return null;
        // A wrong key or a changed byte fails the tag check in Decrypt, which throws a
        // CryptographicException and so ends in null below.
        try { return JsonSerializer.Deserialize<T>(Decrypt(File.ReadAllBytes(path)), Json.Format); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or CryptographicException or JsonException)
        {
            SdkRelayLog.LogWarning($"{path} cannot be read, the player signs in anew: {e.Message}");
            return null;
        }
    }

    // The nonce, the tag, then the content.
    static byte[] Encrypt(byte[] content)
    {
        var file = new byte[NonceLength + TagLength + content.Length];
        // The three parts are windows on the array and not copies, so filling them fills the file.
        // With 100 bytes of content the file has 128: nonce 0 to 11, tag 12 to 27, body from 28.
        var (nonce, tag, body) = Split(file);
        // Drawn anew for each save, because GCM loses its protection when a nonce comes twice
        // under the same key.
        RandomNumberGenerator.Fill(nonce.Span);
        using var aes = new AesGcm(GetKey(), TagLength);
        aes.Encrypt(nonce.Span, content, body.Span, tag.Span);
        return file;
    }

    static byte[] Decrypt(byte[] file)
    {
        // Without this check Split would throw an ArgumentOutOfRangeException, which Load does not
        // catch.
        if (file.Length < NonceLength + TagLength) throw new CryptographicException("the file is too short");
        var (nonce, tag, body) = Split(file);
        var content = new byte[body.Length];
        using var aes = new AesGcm(GetKey(), TagLength);
        aes.Decrypt(nonce.Span, body.Span, tag.Span, content);
        return content;
    }

    static (Memory<byte> Nonce, Memory<byte> Tag, Memory<byte> Body) Split(Memory<byte> file) =>
        (file[..NonceLength], file[NonceLength..(NonceLength + TagLength)], file[(NonceLength + TagLength)..]);

    static byte[] GetKey()
    {
        string path = FileUtils.GetFullPath(KeyFile);
        SafeFile.ClearWay(path);
        // A missing key or one of another length is replaced. Files sealed with the former key can
        // then no longer be opened, and Load returns null for them.
        if (File.Exists(path) && File.ReadAllBytes(path) is { Length: KeyLength } key) return key;
        key = RandomNumberGenerator.GetBytes(KeyLength);
        SafeFile.Write(path, key);
        return key;
    }
}
