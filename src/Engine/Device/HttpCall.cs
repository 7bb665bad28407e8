using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Text;

namespace Brimwold.Engine;

public enum HttpResult
{
    Pending,
    Success,

    /// <summary>No answer: no network, nobody there, too late or aborted.</summary>
    NoConnection,

    /// <summary>An answer with a status other than 2xx; its body can be read.</summary>
    HttpError,

    /// <summary>An answer that cannot be decoded.</summary>
    Unreadable,
}

/// <summary>What took too long.</summary>
public enum HttpLateness { None, Connection, Answer }

/// <summary>
/// One request and its answer: <c>new HttpCall("PUT", address) { Body = bytes, Timeout = 8 }.Send(OnAnswer)</c>, or in a routine
/// <c>yield return Wait.For(call.Send())</c>. The answer arrives on the main thread.
/// </summary>
/// <param name="address">http, https or file; what a program serves itself, see <see cref="HttpHosts"/>.</param>
[SuppressMessage("Design", "CA1001", Justification = "A source of cancellation without a timer holds nothing that must be freed")]
public sealed class HttpCall(string method, string address) : IPending
{
    readonly CancellationTokenSource _abort = new();
    Action<HttpCall>? _done;
    Answer? _answer;
    long _received;

    public string Address { get; } = address;
    public Dictionary<string, string> Headers { get; } = [];
    public byte[]? Body { get; init; }

    /// <summary>Gets the body of a good answer once it is whole; <see cref="Bytes"/> stay empty.</summary>
    public string? File { get; init; }

    /// <summary>Seconds for the whole exchange.</summary>
    public float Timeout { get; init; } = 60;

    public bool IsCompleted => _answer != null;
    public HttpResult Result => _answer?.Result ?? HttpResult.Pending;

    /// <summary>What went wrong, for the log.</summary>
    public string Error => _answer?.Error ?? "";

    /// <summary>Why there is no connection, if it was given up.</summary>
    public HttpLateness Late => _answer?.Late ?? HttpLateness.None;

    /// <summary>The HTTP status, 0 without an answer.</summary>
    public int Status => _answer?.Status ?? 0;

    /// <summary>The server could not write it down: its disk is full.</summary>
    public bool IsUnwritten => Status == (int)HttpStatusCode.InsufficientStorage;

    /// <summary>When the server last changed what it sent, if it says so.</summary>
    public DateTimeOffset? LastModified => _answer?.LastModified;

    /// <summary>The body of the answer.</summary>
    public byte[] Bytes => _answer?.Bytes ?? [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Grows while the answer arrives.</summary>
    public long ReceivedBytes => Interlocked.Read(ref _received);

    /// <param name="done">Called once, unless the call is aborted.</param>
    public HttpCall Send(Action<HttpCall>? done = null)
    {
        _done = done;
        var run = App.UntilStop;
        // A server inside the program gets its calls in the order in which they were sent.
        if (HttpHosts.ServesItself(Address)) HttpHosts.Expect(Run(run));
        else Task.Run(() => Run(run));
        return this;
    }

    /// <summary>Gives up. A routine that waits for the answer goes on without one.</summary>
    public void Abort()
    {
        _done = null;
        _abort.Cancel();
    }

    async Task Run(CancellationToken run)
    {
        var answer = await Exchange(run);
        App.Post(() => { if (!run.IsCancellationRequested) Complete(answer); });
    }

    void Complete(Answer answer)
    {
        _answer = answer;
        _done?.Invoke(this);
    }

    async Task<Answer> Exchange(CancellationToken run)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(run, _abort.Token);
        try
        {
            limit.CancelAfter(TimeSpan.FromSeconds(Timeout));
            // Whoever answers may not look at the limit.
            return await Ask(limit.Token).WaitAsync(limit.Token);
        }
        catch (OperationCanceledException e) when (!limit.IsCancellationRequested) { return new(HttpResult.NoConnection, e.Message, Late: HttpLateness.Connection); }
        catch (OperationCanceledException)
        {
            return _abort.IsCancellationRequested ? new(HttpResult.NoConnection, "aborted")
                : new(HttpResult.NoConnection, $"no answer within {Timeout} s", Late: HttpLateness.Answer);
        }
        catch (Exception e) when (e is InvalidDataException or HttpRequestException { HttpRequestError: HttpRequestError.InvalidResponse }) { return new(HttpResult.Unreadable, e.Message); }
        catch (Exception e) { return new(HttpResult.NoConnection, e.Message); }
    }

    async Task<Answer> Ask(CancellationToken limit)
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), Address);
        if (Body != null) request.Content = new ByteArrayContent(Body);
        foreach (var (name, value) in Headers)
            if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content?.Headers.TryAddWithoutValidation(name, value);

        using var response = await HttpHosts.For(request.RequestUri!).SendAsync(request, limit);
        using var body = await response.Content.ReadAsStreamAsync(limit);
        using var bytes = new MemoryStream();
        if (File != null && response.IsSuccessStatusCode) await Save(body, File, limit);
        else await Read(body, bytes, limit);

        int status = (int)response.StatusCode;
        return response.IsSuccessStatusCode
            ? new(HttpResult.Success, "", status, bytes.ToArray(), response.Content.Headers.LastModified)
            : new(HttpResult.HttpError, $"{status} {response.ReasonPhrase}", status, bytes.ToArray());
    }

    async Task Save(Stream body, string file, CancellationToken limit)
    {
        string part = SafeFile.BesideOf(file);
        try
        {
            using (var bytes = SafeFile.Create(part)) await Read(body, bytes, limit);
            SafeFile.Replace(part, file);
        }
        catch
        {
            System.IO.File.Delete(part);
            throw;
        }
    }

    async Task Read(Stream body, Stream bytes, CancellationToken limit)
    {
        var part = new byte[16384];
        for (int n; (n = await body.ReadAsync(part, limit)) > 0; Interlocked.Add(ref _received, n)) bytes.Write(part, 0, n);
    }

    sealed record Answer(HttpResult Result, string Error, int Status = 0, byte[]? Bytes = null, DateTimeOffset? LastModified = null, HttpLateness Late = HttpLateness.None);
}
