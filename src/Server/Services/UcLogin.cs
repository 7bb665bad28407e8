using System.Net.Http.Json;
using System.Text;
using System.Text.Json;

namespace Brimwold.Server;

/// <summary>Tells the game who a player of one of the store channels is. That channel's own service is played here: each of its sessions is somebody.</summary>
static class UcLogin
{
    public const string Path = "/ucLogin";

    /// <param name="body">{"sid": session}</param>
    public static HttpContent Answer(byte[] body)
    {
        string session = "";
        try { session = Asked.Text(Asked.Read(Encoding.UTF8.GetString(body))?["sid"]); }
        catch (JsonException) { }
        return session == "" ? JsonContent.Create(new { code = Code.Parameters }) : JsonContent.Create(new { code = 0, accountId = Members.Digest(session)[..16] });
    }
}
