namespace Quarn.Tool.Http;

public abstract class HttpManagerBase : Component
{
    /// <summary>For all managers that have none of their own.</summary>
    public static Func<byte[], byte[]>? allHttpEncryptDelgate, allHttpDecryptDelgate;

    public Func<byte[], byte[]>? EncryptContentDelgate, DecryptContentDelgate;

    public static string EscapeURL(string text) => PathObject.EscapeURL(text);
    public static string UnEscapeURL(string text) => PathObject.UnEscapeURL(text);

    /// <summary>True when one of them is missing: then they are NOT valid.</summary>
    public static bool IsParamsValid(IEnumerable<string?>? texts) => texts?.Any(string.IsNullOrEmpty) == true;
}
