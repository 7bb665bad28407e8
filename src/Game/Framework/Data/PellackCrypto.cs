using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Pellack.Framework.Utility.Crypto;

/// <summary>Digests of texts as services ask for them; no protection for secrets.</summary>
[SuppressMessage("Security", "CA5351", Justification = "The services ask for this digest")]
public static class PellackCrypto
{
    /// <summary>32 small hexadecimal digits.</summary>
    public static string MD5Encode(string input, bool hasSalt = false, string preSalt = "", string postSalt = "") =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(hasSalt ? preSalt + input + postSalt : input)));
}
