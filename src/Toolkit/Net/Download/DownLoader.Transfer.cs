/*
 * Carries out one download away from the main thread. Work has Fetch bring the bytes into
 * TempFile, going on from a part that is already there, and then has Keep check the digest and
 * move the file to its final place. The outcome goes back through _error, _isComplete and _state;
 * _state is written last, because Update takes it as the sign that the others are final.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Http.Headers;

namespace Quarn.DownLoad;

[SuppressMessage("Security", "CA5351", Justification = "It finds broken files, not forged ones")]
public sealed partial class DownLoader
{
    static readonly TimeSpan AnswerTime = TimeSpan.FromSeconds(20);

    async Task Work(CancellationToken stop)
    {
        // Set beforehand for the ways out that give no reason of their own, such as an answer
        // shorter than declared; Replace clears it on success.
        _error = $"[URL] = {SourceURL},[Error] = Can not completed.Stream erro.";
        try
        {
            Directory.CreateDirectory(TempPath);
            // Needs the folder made just before: deleting a missing file is silent, but a missing
            // folder throws.
            if (mIsClear) File.Delete(TempFile);
            if (await Fetch(stop)) await Keep();
        }
        catch (Exception failure)
        {
            // What has come stays for the next time.
            if (!stop.IsCancellationRequested) _error = $"[URL] = {SourceURL},[Error] = {failure.Message}";
        }
        // Whoever sees it finds all the rest done.
        _state = DownloadState.finished;
    }

    /// <returns>The file is as long as the server has said, and is still to be checked.</returns>
    async Task<bool> Fetch(CancellationToken stop)
    {
        // The length of the part is where to go on: with 3000 bytes there, the request asks for
        // bytes=3000-.
        long offset = File.Exists(TempFile) ? new FileInfo(TempFile).Length : 0;
        using var request = new HttpRequestMessage(HttpMethod.Get, SourceURL);
        if (offset > 0) request.Headers.Range = new RangeHeaderValue(offset, null);
        using var response = await Ask(request, stop);
        if (response == null) return false;
        if (response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable && offset > 0)
        {
            // Nothing is left to fetch, or the part belongs to another file: the digest tells.
            if (MD5String == "" || await DigestOf(TempFile, stop) != MD5String) return await FetchAnew(stop);
            // The part was already whole. False keeps Work from calling Keep, which would look for
            // a TempFile that has just been moved.
            Replace();
            return false;
        }
        // A partial answer may be appended only if it starts exactly where the part ends;
        // otherwise the file would get a gap or an overlap.
        bool goesOn = response.StatusCode == HttpStatusCode.PartialContent && response.Content.Headers.ContentRange?.From == offset;
        // The rest of a file that has changed since does not belong to this part.
        if (goesOn && response.Content.Headers.LastModified > File.GetLastWriteTimeUtc(TempFile)) return await FetchAnew(stop);
        if (!goesOn && response.StatusCode != HttpStatusCode.OK)
        {
            _error = $"[URL] = {SourceURL},[Code] = {response.StatusCode},[CodeNum]";
            return false;
        }
        // A whole answer begins at the beginning.
        if (!goesOn) offset = 0;
        // Without a declared length there is nothing to measure the copy against, so the attempt
        // ends here.
        if (response.Content.Headers.ContentLength is not { } declared) return false;
        Interlocked.Exchange(ref _downLoadedLength, offset);
        // A partial answer declares only the rest: 3000 bytes there and 7000 declared make 10000
        // in all.
        Interlocked.Exchange(ref _contentLength, offset + declared);
        return await Copy(response, goesOn, stop) == declared;
    }

    Task<bool> FetchAnew(CancellationToken stop)
    {
        // With the part gone the offset is 0 and no range is asked for, so the second Fetch cannot
        // come back through the 416 branch.
        File.Delete(TempFile);
        return Fetch(stop);
    }

    async Task<HttpResponseMessage?> Ask(HttpRequestMessage request, CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(AnswerTime);
        // WaitAsync ends the wait even if the sending does not heed the token. A timeout becomes
        // an error here, while a cancellation by Stop passes on to Work.
        try { return await HttpHosts.For(request.RequestUri!, packed: false).SendAsync(request, limit.Token).WaitAsync(limit.Token); }
        catch (Exception failure) when (!stop.IsCancellationRequested)
        {
            _error = $"[URL] = {SourceURL},[Error] = ReadNetByte Get Response fail.[Error] = {failure.Message}";
            return null;
        }
    }

    async Task<long> Copy(HttpResponseMessage response, bool goesOn, CancellationToken stop)
    {
        const int pieceSize = 1024, piecesOfAFlush = 512;
        using var file = new FileStream(TempFile, goesOn ? FileMode.Append : FileMode.Create);
        using var body = await response.Content.ReadAsStreamAsync(stop);
        var piece = new byte[pieceSize];
        long received = 0;
        // AnswerTime holds for each read, not for the whole file, so a slow but steady download
        // may take much longer.
        for (int pieces = 1, length; (length = await body.ReadAsync(piece, stop).AsTask().WaitAsync(AnswerTime, stop)) > 0; pieces++)
        {
            file.Write(piece, 0, length);
            received += length;
            Interlocked.Add(ref _downLoadedLength, length);
            if (pieces % piecesOfAFlush == 0) file.Flush();
        }
        return received;
    }

    /// <summary>Only a file that was checked takes the place of the one before.</summary>
    async Task Keep()
    {
        try
        {
            // The check does not listen to the stop token; Stop waits until it is over.
            if (MD5String != "" && await DigestOf(TempFile, default) is var digest && digest != MD5String)
            {
                // Otherwise the next attempt would go on from bytes known to be wrong.
                File.Delete(TempFile);
                _error = $"[URL] = {SourceURL},[Error] = Check MD5 fail.MD5 = {MD5String},tempMd5 = {digest}";
            }
            else Replace();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            _error = $"[URL] = {SourceURL},[Error] = Check MD5 fail.MD5 = {MD5String},error = {failure.Message}";
        }
    }

    void Replace()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(CompleteFile)!);
        File.Move(TempFile, CompleteFile, overwrite: true);
        (_isComplete, _error) = (true, null);
    }

    static async Task<string> DigestOf(string file, CancellationToken stop)
    {
        using var stream = File.OpenRead(file);
        // Lower case, and compared exactly: an expected digest in capitals does not match.
        return Convert.ToHexStringLower(await System.Security.Cryptography.MD5.HashDataAsync(stream, stop));
    }
}
