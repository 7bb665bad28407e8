/*
 * Plays the game's client against the local test server. Ask and Refused go through Send, which
 * fills in the common parameters, and Send goes through Post, which signs the frame, sends it over
 * HTTP and reads the answer. What an answer changes is applied to the kept records, and LogIn
 * compares these with the server's own account before it replaces them. The constructor logs in,
 * so that a new player has a token and a transaction number before its first request.
 */
using System.Security.Cryptography;
using System.Text;
using Proto.Common;
using Proto.User;

namespace Brimwold.Server.Tests;

/// <summary>Talks to the server as the game does, and keeps records only from what answers tell.</summary>
sealed class TestPlayer
{
    readonly TestServer _server;
    readonly string _device;
    string _token = "";
    ulong _transId;
    uint _day;

    /// <param name="change">How the player stands when the test begins.</param>
    public TestPlayer(TestServer server, Action<State.Player>? change = null, string device = "device")
    {
        (_server, _device) = (server, device);
        LogIn();
        if (change == null) return;
        server.Change(change);
        // Without a token LogIn skips its comparison, which would fail here because the state was
        // changed without an answer telling of it.
        _token = "";
        LogIn();
    }

    public UserCurrency Currency { get; private set; } = new();
    public UserLevel Level { get; private set; } = new();
    public UserLifeValue Life { get; private set; } = new();
    public UserMission Mission { get; private set; } = new();
    public SortedDictionary<ulong, ItemDto> Items { get; } = [];
    public SortedDictionary<ulong, EquipmentDto> Equipment { get; } = [];
    public ulong[] Worn { get; private set; } = [];

    /// <summary>The answer to the last request, with what it gave.</summary>
    public IReadOnlyList<RewardDto> Rewards { get; private set; } = [];

    /// <summary>
    /// Looks at the first stack of the item only, in order of row; an item that was never told
    /// counts 0.
    /// </summary>
    public uint Count(uint item) => Items.Values.FirstOrDefault(stack => stack.ItemId == item)?.Count ?? 0;

    /// <summary>Logs in; the server must tell the very records that were kept since the last login, unless a new day has begun.</summary>
    public UserLoginResponse LogIn()
    {
        var answer = Ask<UserLoginResponse>(new UserLoginRequest { ChannelId = 10 });
        Assert.Null(answer.CommonData);
        if (_token != "" && _day == answer.LoginDays)
        {
            Assert.Equal((_token, Currency, Level, Mission), (answer.AccessToken, answer.UserCurrency, answer.UserLevel, answer.UserMission));
            // Apply overwrites rows but never removes them, so used-up stacks stay in Items with a
            // count of 0 and are left out here. The dictionary is sorted by row, hence the same
            // order for the answer.
            Assert.Equal(Items.Values.Where(stack => stack.Count > 0), answer.Items.OrderBy(stack => stack.RowId));
            Assert.Equal(Equipment.Values, answer.Equipments.OrderBy(piece => piece.RowId));
        }
        (_token, _transId, Currency, Level, Life, Mission) = (answer.AccessToken, answer.TransId, answer.UserCurrency, answer.UserLevel, answer.UserLifeValue, answer.UserMission);
        _day = answer.LoginDays;
        Worn = [.. answer.WearEquipRowIds];
        Apply(answer.Items, answer.Equipments);
        return answer;
    }

    /// <summary>Asks, and expects to be served.</summary>
    public T Ask<T>(IRequest request, string? guid = null) where T : IAnswer
    {
        var answer = Assert.IsType<T>(Send(request, guid));
        Assert.True(answer.Code == 0, $"{answer} to {request}\n{string.Join('\n', _server.Lines)}");
        return answer;
    }

    /// <summary>Asks, and expects a refusal that changes nothing.</summary>
    public void Refused(int code, IRequest request)
    {
        var answer = Send(request);
        // An answer that cannot carry changes gives null through the cast, so it passes as well as
        // a changing one without data.
        Assert.Equal((code, null), (answer.Code, (answer as IChangingAnswer)?.CommonData));
    }

    public IAnswer Send(IRequest request, string? guid = null)
    {
        // The number moves on only when an answer tells a new one. After an answer with 5 the next
        // request carries 6, and carries 6 again if that answer is lost.
        request.CommonParams = new() { Version = 7, DeviceId = _device, AccessToken = _token, TransId = _transId + 1 };
        var answer = Post(Frame.Write(request), guid);
        if ((answer as IChangingAnswer)?.CommonData is { } data) Apply(data);
        return answer;
    }

    public IAnswer Post(byte[] frame, string? guid = null, string version = "7", string? check = null)
    {
        // The check is the SHA-256 of prefix, "0" and frame in upper-case hex. It is taken from
        // the very bytes sent, so a damaged frame still has a matching check unless the test
        // passes another.
        check ??= Convert.ToHexString(SHA256.HashData([.. Encoding.ASCII.GetBytes(BuildSettings.RequestCheckPrefix + "0"), .. frame]));
        using var request = new HttpRequestMessage(HttpMethod.Put, BuildSettings.GameServerUrl) { Content = new ByteArrayContent(frame) };
        request.Headers.Add("QevVersion", version);
        request.Headers.Add("QevCheck", check);
        if (guid != null) request.Headers.Add("messageGuid", guid);
        using var answer = _server.Send(request);
        using var bytes = new MemoryStream();
        answer.Content.ReadAsStream().CopyTo(bytes);
        var message = Frame.Read(bytes.ToArray(), out string error);
        Assert.Equal("", error);
        return Assert.IsAssignableFrom<IAnswer>(message);
    }

    void Apply(CommonData data)
    {
        _transId = data.UpdateTransId.TransId;
        // Without IsChange the record in the answer is ignored and the kept one stays.
        if (data.UpdateUserCurrency is { IsChange: true, UserCurrency: var currency }) Currency = currency;
        if (data.UpdateUserLevel is { IsChange: true, UserLevel: var level }) Level = level;
        if (data.UpdateUserLifeValue is { IsChange: true, UserLifeValue: var life }) Life = life;
        if (data.UpdateUserMission is { IsChange: true, UserMission: var mission }) Mission = mission;
        Rewards = data.Reward;
        Apply(data.Items, data.Equipment);
    }

    void Apply(IEnumerable<ItemDto> items, IEnumerable<EquipmentDto> equipment)
    {
        foreach (var item in items) Items[item.RowId] = item;
        foreach (var piece in equipment) Equipment[piece.RowId] = piece;
    }
}
