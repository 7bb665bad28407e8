using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Brimwold.Server;

/// <summary>What the game has counted in a battle, sealed against curious players. It decides nothing; a broken seal is noted.</summary>
static class SealedReport
{
    public static void Check(Visit visit, string text)
    {
        if (text == "") return;
        using var aes = Aes.Create();
        aes.Key = Encoding.ASCII.GetBytes(BuildSettings.ReportKey);
        try { JsonDocument.Parse(aes.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7)).Dispose(); }
        catch (Exception e) when (e is FormatException or CryptographicException or JsonException)
        {
            visit.World.Log($"player {visit.Player.UserId} reports a battle with a broken seal");
        }
    }
}
