/*
 * Lets tests state each account request as one line of text. Ask hooks into Way, which sees a
 * request before the server does, sends all requests, and steps until each is answered and noted.
 * Read opens the sealed body and writes it as path, time mark and sorted fields.
 */
using System.Text.Json.Nodes;
using Quarn.CNUser;
using Quarn.CNUser.Net;

namespace Brimwold.Game.Tests;

/// <summary>Listens to what the account service is asked.</summary>
public abstract class AccountTest : NetTest
{
    protected static readonly UserAccount Player = new() { AccessToken = "T", UID = "7", RealName = "张三", IdCard = "11010519491231002X" };

    protected void Ask((Action<Action<Response>, Action<string>> Ask, string Said)[] all)
    {
        var said = new List<string>();
        Way = request =>
        {
            // Requests may come in on other threads, so adding is locked; the null returned next
            // lets the request go on to the server.
            lock (said) said.Add(Read(request));
            return null;
        };
        int answers = 0;
        foreach (var (ask, _) in all) ask(_ => answers++, error => Assert.Fail(error));
        StepUntil(() => answers == all.Length && said.Count == all.Length);
        Assert.Equal(all.Select(one => one.Said), said);
    }

    static string Read(HttpRequestMessage request)
    {
        var said = JsonNode.Parse(SealedText.Open(request.Content!.ReadAsByteArrayAsync().Result, BuildSettings.AccountRequestPrivateKey))!.AsObject();
        Assert.True(said.Remove("clientData", out var device));
        Assert.Equal((QuarnUserClient.DeviceId, 2), ((string)device!["deviceId"]!, (int)device["os"]!));
        // The timestamp's value changes from run to run, so only its presence is noted.
        string time = (long)said["timestamp"]! == 0 ? "" : " time";
        said.Remove("timestamp");
        return request.RequestUri!.AbsolutePath["/api/v1/".Length..] + time + string.Concat(said.OrderBy(one => one.Key, StringComparer.Ordinal).Select(one => $" {one.Key}={Text(one.Value!)}"));
    }

    static string Text(JsonNode value) => value is JsonValue ? value.ToString() : value.ToJsonString(Json.Format);
}
