/*
 * Stands in for a web server so that download code can be tested without a network. SendAsync
 * notes the request in Asked, waits on Hold, and then picks a failure, a missing file or the bytes
 * from the requested offset on. Tests steer it through the public fields; Failing and BreakAfter
 * use themselves up as requests arrive.
 */
using System.Net;
using System.Net.Http.Headers;

namespace Brimwold.Toolkit.Tests;

/// <summary>Gives out files by the last part of their address.</summary>
sealed class FileServer : HttpMessageHandler
{
    public readonly Dictionary<string, byte[]> Files = [];
    public readonly List<string> Asked = [];

    /// <summary>So many requests fail.</summary>
    public int Failing;

    /// <summary>The next answer breaks off after so many bytes.</summary>
    public int? BreakAfter;
    public bool KnowsRanges = true;
    public DateTimeOffset? LastModified;
    public TaskCompletionSource? Hold;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        string name = request.RequestUri!.Segments[^1];
        long from = request.Headers.Range?.Ranges.First().From ?? 0;
        // Noted before anything can fail, so refused requests count too. The lock is there because
        // requests may arrive on several threads.
        lock (Asked) Asked.Add(from > 0 ? $"{name} {from}" : name);
        if (Hold != null) await Hold.Task.WaitAsync(cancellationToken);
        if (Failing > 0 && Failing-- > 0) return new(HttpStatusCode.ServiceUnavailable);
        if (!Files.TryGetValue(name, out byte[]? bytes)) return new(HttpStatusCode.NotFound);
        // The whole file then goes out with status 200, though Asked still shows the offset that
        // was wanted.
        if (!KnowsRanges) from = 0;
        if (from >= bytes.Length) return new(HttpStatusCode.RequestedRangeNotSatisfiable);
        byte[] part = bytes[(int)from..];
        // With 10 bytes and an offset of 4, the answer is 206 with 6 bytes and the range 4-9/10. A
        // broken answer still announces the full length; BreakAfter must not exceed it.
        var response = new HttpResponseMessage(from > 0 ? HttpStatusCode.PartialContent : HttpStatusCode.OK)
        {
            Content = BreakAfter is { } length ? new StreamContent(new BrokenStream(part[..length])) : new ByteArrayContent(part),
        };
        BreakAfter = null;
        (response.Content.Headers.ContentLength, response.Content.Headers.LastModified) = (part.Length, LastModified);
        if (from > 0) response.Content.Headers.ContentRange = new ContentRangeHeaderValue(from, bytes.Length - 1, bytes.Length);
        return response;
    }

    /// <summary>
    /// Turns the normal end of the stream into an IOException, so the reader gets the first bytes
    /// and then a lost connection.
    /// </summary>
    sealed class BrokenStream(byte[] bytes) : MemoryStream(bytes)
    {
        public override int Read(byte[] buffer, int offset, int count) => base.Read(buffer, offset, count) is > 0 and var read ? read : throw new IOException("broken");
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) =>
            await base.ReadAsync(buffer, cancellationToken) is > 0 and var read ? read : throw new IOException("broken");
    }
}
