/*
 * Times requests against a game server that runs in this process on a temporary folder. Measure
 * prepares a player by a login and a direct change, then times a mission report and a login, each
 * over and over through Send. The three figures read the same sorted times, so whichever is asked
 * first pays for the whole run.
 */
using System.Security.Cryptography;
using System.Text;
using Brimwold.Engine;
using Brimwold.Server;
using Pellack.Framework.Utility.Readers;
using Proto.Common;
using Proto.Mission;
using Proto.SevenDayTask;
using Proto.User;

namespace Brimwold.Bench;

/// <summary>How long the game server takes for a request, with 500 pieces of equipment, in the days of the carnival, and with the answer safe on the disk. In milliseconds.</summary>
static class Requests
{
    const int Rounds = 1000, WarmUp = 200, Carnival = 6;

    static readonly Lazy<(double[] Reports, double[] Logins)> Times = new(Measure);

    public static Figure Median() => new("request, median", Times.Value.Reports[Rounds / 2], 2);
    /// <summary>
    /// The times ascend, so index 990 of 1000 leaves only nine slower ones.
    /// </summary>
    public static Figure Slow() => new("request, one in a hundred", Times.Value.Reports[Rounds * 99 / 100], 10);
    public static Figure Login() => new("login", Times.Value.Logins[Rounds / 2], 50);

    static (double[], double[]) Measure()
    {
        CsvReader.Packaged = new TableTexts(FolderFiles.Find()!).Read;
        var folder = Directory.CreateTempSubdirectory("bench");
        using (var server = new LocalServer(new() { Folder = folder.FullName }))
        {
            string host = new Uri(BuildSettings.GameServerUrl).Host;
            // Requests go straight to the handler of the one service with this host; disposing of
            // the invoker leaves that handler alone.
            using var way = new HttpMessageInvoker(server.Services.Single(service => service.Host == host).Service, disposeHandler: false);
            var login = new UserLoginRequest { CommonParams = new() { DeviceId = "bench" } };
            Send(way, login);
            server.Change(10001, player =>
            {
                // Sets bit 6 alone, which is 64, and replaces whatever the mask held.
                player.SystemMask = 1 << Carnival;
                player.Equipment.AddRange(Enumerable.Range(1000, 500).Select(row => new EquipmentDto { RowId = (ulong)row, EquipId = 3010401, Level = 1 }));
            }).Wait();
            Send(way, new SevenDayTaskGetInfoRequest { CommonParams = login.CommonParams });
            var report = new MissionCompleteRequest { CommonParams = login.CommonParams, MissionCompleteDto = new() { BattleType = 1, ChapterId = 1 } };
            var times = (Time(() => Send(way, report)), Time(() => Send(way, login)));
            folder.Delete(recursive: true);
            return times;
        }
    }

    /// <summary>
    /// Runs 1200 times and drops the first 200 while they are still in the order of running; sorted
    /// earlier, the quickest would go instead.
    /// </summary>
    static double[] Time(Action action) => [.. Enumerable.Range(0, WarmUp + Rounds).Select(_ => Timing.Milliseconds(action)).Skip(WarmUp).Order()];

    /// <summary>As the journal of the game sends it: every answer is kept.</summary>
    static void Send(HttpMessageInvoker way, IRequest message)
    {
        byte[] frame = Frame.Write(message);
        using var request = new HttpRequestMessage(HttpMethod.Put, BuildSettings.GameServerUrl) { Content = new ByteArrayContent(frame) };
        request.Headers.Add("QevVersion", "7");
        // The hash covers the prefix, a 0 and then the very bytes of the body, so it has to be
        // taken anew for each frame.
        request.Headers.Add("QevCheck", Convert.ToHexString(SHA256.HashData([.. Encoding.ASCII.GetBytes(BuildSettings.RequestCheckPrefix + "0"), .. frame])));
        request.Headers.Add("messageGuid", Guid.NewGuid().ToString("N"));
        using var answer = way.SendAsync(request, default).GetAwaiter().GetResult();
        // A refusal must throw, or its time would count as that of an answered request. Reading
        // the answer is part of the measured time.
        if (Frame.Read(answer.Content.ReadAsByteArrayAsync().Result, out _) is not IAnswer { Code: 0 }) throw new InvalidOperationException("the server refuses");
    }
}
