namespace Brimwold;

/// <summary>Seals what the game says to the account service, and opens what it answers.</summary>
public static class NetEnc
{
    public static string getContentType() => "application/octet-stream";

    public static byte[] encContent(string content) => SealedText.Seal(content, BuildSettings.AccountRequestPublicKey);

    /// <exception cref="System.Security.Cryptography.CryptographicException">It was not sealed for the game.</exception>
    public static string decContent(byte[] content) => SealedText.Open(content, BuildSettings.AccountAnswerPrivateKey);
}
